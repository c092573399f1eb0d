export { convertKeysToCamelCase, convertKeysToSnakeCase } from './convertKeys';
export { countryHeader, Header } from './Header';
export type {
  ExtraHeaders,
  HttpRequest,
  NetworkClient,
  RequestInterceptor,
} from './NetworkClient';
export { NetworkClientImpl } from './NetworkClientImpl';
export { ProxyConfiguration, ProxyType } from './ProxyConfiguration';
export {
  AuthenticationInterceptor,
  BodyInterceptor,
  HeadersInterceptor,
} from './requestInterceptors';
export { BridgeHeadersInterceptor, ErrorInterceptor } from './responseInterceptors';
export { format } from './url';
