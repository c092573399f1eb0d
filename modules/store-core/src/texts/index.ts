export type { TextKey } from './TextKey';
export { type Translate, TranslationProviderImpl } from './TranslationProviderImpl';
export { useLocalization } from './useLocalization';
export { type LocalizationProps, withLocalization } from './withLocalization';
