export * from './hostCart';
export * from './shopping';
