export * from './bridgeApi';
export * from './locale';
export * from './session';
export * from './startup';
export * from './texts';
