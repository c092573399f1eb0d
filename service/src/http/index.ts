// What a feature needs to declare its routes.
export * from './errors';
export * from './json';
export * from './route';
export * from './schemas';
