import type { ComponentType } from 'react';
import type { Locale } from '../locale';
import { lookUpText } from './lookUpText';
import type { TextKey } from './TextKey';
import type { Translate } from './TranslationProviderImpl';
import { useLocalization } from './useLocalization';

export interface LocalizationProps {
  l10n: Translate;
  /** The text in another language than the current one. */
  l10nWithLocale: (key: TextKey, locale: Locale) => string;
  locale: Locale;
}

const l10nWithLocale: LocalizationProps['l10nWithLocale'] = (key, locale) =>
  lookUpText(locale, key, []);

export const withLocalization = <Props extends object>(
  View: ComponentType<Props & LocalizationProps>,
): ComponentType<Omit<Props, keyof LocalizationProps>> => {
  const Localized = (props: Omit<Props, keyof LocalizationProps>) => (
    <View {...(props as Props)} {...useLocalization()} l10nWithLocale={l10nWithLocale} />
  );
  Localized.displayName = `withLocalization(${View.displayName ?? View.name})`;
  return Localized;
};
