import { screen, waitFor } from '@testing-library/react-native';
import { Locale, LocaleManager } from 'lumtor-store-core';
import { findId, pressId, reportedEvents } from 'lumtor-store-testing';
import { supportedLocaleForDeviceLocale } from './country/deviceLocale';
import { parseInitData } from './launchProperties';
import { launch, setUpEntry } from './testing/entryDriver';

let mockRegion = 'US';
jest.mock('expo-localization', () => ({
  getLocales: () => [{ languageCode: 'en', languageTag: 'en', regionCode: mockRegion }],
}));

const { core, service } = setUpEntry();

const start = (region: string) => {
  mockRegion = region;
  launch({ state: 'START' });
};

test.each([
  ['nl_NL', Locale.nl_NL],
  ['en_DE', Locale.de_DE],
  ['nl_BE', Locale.en_US],
  ['zh_Hans_FR', Locale.en_US],
  ['fr-CA', Locale.fr_FR],
  ['', Locale.en_US],
])('the device locale "%s" gives %s', (identifier, locale) => {
  expect(supportedLocaleForDeviceLocale(identifier)).toBe(locale);
});

test.each([
  [undefined, { state: 'START' }],
  [{ state: 'NEWER' }, { state: 'START' }],
  [{ state: 'LOGIN' }, { state: 'LOGIN', initData: { state: 'START' } }],
  [
    { state: 'ACCOUNT_ACTIVATION', country: 'de', token: null },
    { state: 'ACCOUNT_ACTIVATION', country: 'DE', token: '' },
  ],
])('the launch data %j is read as %j', (initData, expected) => {
  expect(parseInitData(initData)).toEqual(expected);
});

test('a device in a supported country opens on the welcome screen, in its language', async () => {
  start('NL');
  expect(await findId('Entry.Landing.LoginButton')).toHaveTextContent('Inloggen');
  await waitFor(() =>
    expect(reportedEvents(service).map(({ event }) => event)).toContain('launch'),
  );
});

test('any other device must choose a country, whose language is previewed before saving', async () => {
  start('US');
  await pressId('Entry.SelectCountry.SaveButton');
  await pressId('Entry.SelectCountry.DE');
  expect(screen.getByRole('link')).toHaveTextContent('Impressum');
  await pressId('Entry.SelectCountry.NL');
  expect(screen.getByText('Waar woon je?')).toBeOnTheScreen();
  expect(screen.queryByRole('link')).not.toBeOnTheScreen();
  expect(LocaleManager.getInstance().getLocale()).toBe(Locale.en_US);

  await pressId('Entry.SelectCountry.SaveButton');
  expect(await findId('Entry.Landing.LoginButton')).toHaveTextContent('Inloggen');
  await waitFor(() => expect(core.received('updateLocaleNative')).toEqual(['nl']));
});

test('changing the country translates the screen that it was opened from', async () => {
  start('FR');
  await pressId('Entry.CountryButton');
  await pressId('Entry.SelectCountry.NL');
  await pressId('Entry.SelectCountry.SaveButton');
  expect(await findId('Entry.Landing.LoginButton')).toHaveTextContent('Inloggen');
  expect(await findId('Entry.CountryButton')).toHaveTextContent(/NL/);
});
