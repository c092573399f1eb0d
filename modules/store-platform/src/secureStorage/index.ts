export type { KeyValueStore } from './KeyValueStore';
export { secureStorage } from './secureStorage';
