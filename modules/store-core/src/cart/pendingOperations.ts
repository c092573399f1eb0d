/** When each operation that waits for the server was recorded, in ms since the epoch. */
export type PendingOperations = ReadonlyMap<string, number>;

/** The server's answer can be lost; an operation this old counts as settled. */
export const pendingOperationExpirationDuration = 5000;

export const withoutOperation = (pending: PendingOperations, id?: string): PendingOperations =>
  new Map([...pending].filter(([pendingId]) => pendingId !== id));

/** An operation that comes a second time takes itself back. */
export const withOperation = (
  pending: PendingOperations,
  id: string,
  now: number,
): PendingOperations =>
  pending.has(id) ? withoutOperation(pending, id) : new Map([...pending, [id, now]]);

export const withoutExpiredOperations = (
  pending: PendingOperations,
  now: number,
): PendingOperations =>
  new Map([...pending].filter(([, since]) => now - since < pendingOperationExpirationDuration));
