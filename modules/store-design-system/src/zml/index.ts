export * from './actions';
export * from './commerce';
export * from './document';
export * from './renderer';
