/*
 * Wraps the message bridge so that callers use short message names, which `nameOf` expands to full
 * ones for a single API. Events reach a listener both as checked `Fields` and as the raw payload,
 * while requests pass their payload on unchecked.
 */
import type { MessageBridge } from 'lumtor-store-platform';
import { Fields } from './Fields';

/** The host's side of one bridge API. */
export const connectApi = (bridge: MessageBridge, identifier: string) => {
  const nameOf = (kind: 'event' | 'request', message: string) =>
    `rov.evovovodore.${identifier}.ern.api.${kind}.${message}`;

  return {
    on(event: string, listener: (fields: Fields, payload: unknown) => void): void {
      bridge.listen(nameOf('event', event), (payload) => listener(new Fields(payload), payload));
    },
    emit(event: string, data?: unknown): void {
      bridge.emit(nameOf('event', event), data === undefined ? undefined : { data });
    },
    /** Each of the system's requests wants no more than to be settled. */
    serve(request: string, handler: (payload: unknown) => Promise<void> | void): void {
      // Being async, the wrapper turns a handler's throw into a rejected request.
      bridge.handle(nameOf('request', request), async (payload) => handler(payload));
    },
    send(request: string, data: unknown): Promise<unknown> {
      return bridge.send(nameOf('request', request), { data });
    },
  };
};
