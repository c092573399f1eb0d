export { AsyncZMLView } from './AsyncZMLView';
export { ZMLView } from './ZMLView';
