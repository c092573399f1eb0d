export * from './customers';
export * from './invitations';
export * from './sessions';
