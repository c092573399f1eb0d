export { convertKeysToCamelCase, convertKeysToSnakeCase } from './convertKeys';
export { format } from './format';
export { Header } from './Header';
export * from './interceptors';
export type { ExtraHeaders, NetworkClient } from './NetworkClient';
export { NetworkClientImpl } from './NetworkClientImpl';
export * as read from './read';
