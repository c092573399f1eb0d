export { appendLocalFile } from './appendLocalFile';
export type { LocalFile } from './LocalFile';
