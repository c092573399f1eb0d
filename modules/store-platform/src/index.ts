export * from './bridge';
export * from './localFile';
export * from './secureStorage';
