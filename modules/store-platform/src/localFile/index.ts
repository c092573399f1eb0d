export { appendLocalFile } from './appendLocalFile';
