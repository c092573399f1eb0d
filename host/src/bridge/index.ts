export { connectApi } from './connectApi';
export { Fields, isRecord } from './Fields';
export { parseJson } from './parseJson';
