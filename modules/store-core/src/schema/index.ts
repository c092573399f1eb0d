export { parseOrThrow, parseResponse } from './parse';
export { arrayOf, arrayOrEmpty, enumOr, maybe, recordOf } from './tolerant';
