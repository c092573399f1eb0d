export { parseOrThrow, parseResponse } from './parse';
export { arrayOf, arrayOrEmpty, enumOr, maybe, maybeString, recordOf } from './tolerant';
