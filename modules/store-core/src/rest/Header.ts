/** The request and response headers that the app uses. */
export enum Header {
  AcceptLanguage = 'Accept-Language',
  LumtorAgent = 'x-lumtor-agent',
  LumtorAuthToken = 'x-lumtor-auth',
  LumtorBaseUrl = 'lumtor-base-url',
  LumtorConsentTopics = 'lumtor-open-consent-topics',
  LumtorCountry = 'lumtor-country',
  LumtorDeviceId = 'x-lumtor-did',
  LumtorEmail = 'lumtor-email',
  LumtorMetaInfo = 'lumtor-meta-info',
}

/** For endpoints that are scoped by country. */
export const countryHeader = (country: string) => ({ [Header.LumtorCountry]: country });
