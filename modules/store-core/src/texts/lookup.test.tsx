/*
 * Checks lookups against the real language tables: placeholders, substitutes, unknown keys and the
 * component wrapper. The current locale is shared state that `inLocale` sets and does not restore,
 * so each test chooses its own before it translates.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Locale, LocaleManager } from '../locale';
import type { TextKey } from './lookUpText';
import { TranslationProviderImpl } from './TranslationProviderImpl';
import type { LocalizationProps } from './useLocalization';
import { withLocalization } from './useLocalization';

const { translate } = TranslationProviderImpl.getInstance();
const inLocale = (locale: Locale, key: TextKey, ...args: string[]) => {
  LocaleManager.getInstance().setLocale(locale);
  return translate(key, ...args);
};

it("fills placeholders in each language's own order", () => {
  const key = 'RemoveSellingUnitFromDelivery.SellingUnitSelection.Subtitle.COPY';
  const order = (locale: Locale) => {
    const text = inLocale(locale, key, 'DATE', 'TIME');
    return text.indexOf('DATE') < text.indexOf('TIME');
  };
  // French names the time before the date, so the placeholders must be filled by number and not by
  // position.
  expect([Locale.de_DE, Locale.nl_NL, Locale.fr_FR].map(order)).toEqual([true, true, false]);
});

it('inserts arguments literally and leaves other percent signs alone', () => {
  const text = inLocale(Locale.en_US, 'RunnerTipping.TipSelection.Footer.COPY', '%1$s $& **');
  expect(text).toContain('%1$s $& **');
  // The percent sign in "100%" is not part of a numbered placeholder, so the pattern passes over
  // it.
  expect(text).toContain('100%');
});

it('falls back to a substitute when the translation is empty', () => {
  expect(inLocale(Locale.en_US, 'Entry.Login.LoginButton.Title.COPY')).not.toBe('');
  expect(inLocale(Locale.en_US, 'Generic.Section.Name.Title.COPY')).not.toBe('');
  // Without a substitute an empty translation stays empty. The key exists, so this does not count
  // as missing.
  expect(inLocale(Locale.fr_FR, 'UserMenu.AboutLumtor.ImpressumLink.Url.COPY')).toBe('');
});

it('returns an empty string and warns once for an unknown key', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  // Every plain object inherits `constructor`, so this would find a function if the lookup did not
  // check for own keys.
  expect(inLocale(Locale.nl_NL, 'constructor' as TextKey)).toBe('');
  expect(inLocale(Locale.nl_NL, 'constructor' as TextKey)).toBe('');
  expect(translate(undefined)).toBe('');
  // Three lookups give two warnings: one for "constructor", whose repeat is silent, and one for
  // the undefined key. The warned keys are remembered per module, so an earlier test that looked
  // up either in Dutch would lower the count.
  expect(warn).toHaveBeenCalledTimes(2);
  warn.mockRestore();
});

it('passes l10n and l10nWithLocale to a wrapped component', () => {
  const Titles = withLocalization(({ l10n, l10nWithLocale }: LocalizationProps) => (
    <Text>
      {l10n('Generic.Unit.Week.Monday.COPY')}{' '}
      {l10nWithLocale('Generic.Unit.Week.Monday.COPY', Locale.fr_FR)}
    </Text>
  ));
  // Dutch is current, yet the second text is French, because `l10nWithLocale` takes its locale as
  // an argument.
  LocaleManager.getInstance().setLocale(Locale.nl_NL);
  render(<Titles />);
  expect(screen.getByText('maandag lundi')).toBeTruthy();
});
