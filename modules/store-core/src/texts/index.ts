export type { TextKey } from './lookUpText';
export { type Translate, TranslationProviderImpl } from './TranslationProviderImpl';
export { type LocalizationProps, useLocalization, withLocalization } from './useLocalization';
