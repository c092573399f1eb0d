import { type Country, LocaleManager } from 'lumtor-store-core';

/** English belongs to no country, and gets the Dutch addresses. */
export const getAddressCountry = (localeManager = LocaleManager.getInstance()): Country =>
  localeManager.getCountry() ?? 'NL';
