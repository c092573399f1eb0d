export { convertKeysToCamelCase, convertKeysToSnakeCase } from './convertKeys';
export { countryHeader } from './countryHeader';
export { format } from './format';
export { Header } from './Header';
export * from './interceptors';
export type { ExtraHeaders, NetworkClient } from './NetworkClient';
export { NetworkClientImpl } from './NetworkClientImpl';
export type { Reader } from './read';
export * as read from './read';
