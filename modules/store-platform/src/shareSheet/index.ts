export { openShareSheet } from './openShareSheet';
