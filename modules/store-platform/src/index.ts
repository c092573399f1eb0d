export * from './bridge';
export * from './haptics';
export * from './localFile';
export * from './map';
export * from './secureStorage';
