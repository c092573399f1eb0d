export { openShareSheet } from './openShareSheet';
export type { ShareContent } from './ShareContent';
