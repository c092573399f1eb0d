import { type Locale, LocaleManager } from '../locale';
import { type Translate, TranslationProviderImpl } from './TranslationProviderImpl';

export const useLocalization = (): { l10n: Translate; locale: Locale } => ({
  l10n: TranslationProviderImpl.getInstance().translate,
  locale: LocaleManager.getInstance().getLocale(),
});
