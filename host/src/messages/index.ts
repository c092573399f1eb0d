export type { MessageEntry } from './MessageEntry';
export { watchBridge } from './watchBridge';
