export { createNavigation } from './createNavigation';
export * from './hostPages';
export * from './navigationState';
