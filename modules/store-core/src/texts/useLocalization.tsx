/*
 * Offers the localization values as a hook, and as a wrapper that hands them to a component as
 * props. The wrapper calls the hook on each of its renders, so both ways give the same values.
 */
import type { ComponentType } from 'react';
import { type Locale, LocaleManager } from '../locale';
import type { TextKey } from './lookUpText';
import { lookUpText } from './lookUpText';
import { type Translate, TranslationProviderImpl } from './TranslationProviderImpl';

export interface LocalizationProps {
  l10n: Translate;
  /** Translates a key in a locale other than the current one. */
  l10nWithLocale: (key: TextKey, locale: Locale) => string;
  locale: Locale;
}

/**
 * Kept at module level so that each render passes on the same function.
 */
const l10nWithLocale: LocalizationProps['l10nWithLocale'] = (key, locale) =>
  lookUpText(locale, key, []);

export const useLocalization = (): LocalizationProps => ({
  l10n: TranslationProviderImpl.getInstance().translate,
  l10nWithLocale,
  locale: LocaleManager.getInstance().getLocale(),
});

export const withLocalization = <Props extends object>(
  Component: ComponentType<Props & LocalizationProps>,
): ComponentType<Omit<Props, keyof LocalizationProps>> => {
  // The localization props are spread last and so win over props of the same name. The cast is
  // needed because TypeScript cannot prove that the remaining props make up Props.
  const Localized = (props: Omit<Props, keyof LocalizationProps>) => (
    <Component {...(props as Props)} {...useLocalization()} />
  );
  Localized.displayName = `withLocalization(${Component.displayName ?? Component.name})`;
  return Localized;
};
