export * from './customers';
export * from './sessions';
