export * from './actions';
export * from './commerce';
export * from './context';
export * from './document';
export * from './renderer';
