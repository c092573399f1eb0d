import { Header } from './Header';

/** For calls that the server answers by country. */
export const countryHeader = (country: string) => ({ [Header.LumtorCountry]: country });
