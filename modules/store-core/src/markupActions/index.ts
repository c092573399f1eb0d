export { AsyncZMLRepository } from './AsyncZMLRepository';
