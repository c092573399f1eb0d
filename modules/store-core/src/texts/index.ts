export type { TextKey } from './TextKey';
export { type Translate, TranslationProviderImpl } from './TranslationProviderImpl';
export { type LocalizationProps, useLocalization } from './useLocalization';
export { withLocalization } from './withLocalization';
