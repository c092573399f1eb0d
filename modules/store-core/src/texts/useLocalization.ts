/*
 * Gives components the current translate function, a lookup for a chosen locale and the current
 * locale. The values are read from the singletons at each call and nothing is subscribed to, so a
 * new locale shows at the next render.
 */
import { type Locale, LocaleManager } from '../locale';
import { lookUpText } from './lookUpText';
import type { TextKey } from './TextKey';
import { type Translate, TranslationProviderImpl } from './TranslationProviderImpl';

export interface LocalizationProps {
  l10n: Translate;
  /** The text in another language than the current one. */
  l10nWithLocale: (key: TextKey, locale: Locale) => string;
  locale: Locale;
}

/**
 * Defined outside the hook, so its identity stays the same between renders.
 */
const l10nWithLocale: LocalizationProps['l10nWithLocale'] = (key, locale) =>
  lookUpText(locale, key, []);

export const useLocalization = (): LocalizationProps => ({
  l10n: TranslationProviderImpl.getInstance().translate,
  l10nWithLocale,
  locale: LocaleManager.getInstance().getLocale(),
});
