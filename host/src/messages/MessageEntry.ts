export interface MessageEntry {
  /** Counts up from 1. */
  number: number;
  /** Joins an answer to its request. */
  request?: string;
  /** Milliseconds since the epoch. */
  at: number;
  from: 'system' | 'host';
  kind: 'event' | 'request';
  api: string;
  name: string;
  data: unknown;
  /** What came back, and after how many milliseconds; absent while a request waits. */
  answer?: { failed: boolean; data: unknown; after: number };
}
