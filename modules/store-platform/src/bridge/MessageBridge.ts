export interface ListenerHandle {
  readonly name: string;
  readonly id: number;
}

/**
 * One side of the channel between the app and its native host. Events go to any number of
 * listeners; a request goes to one handler and gets exactly one response.
 */
export interface MessageBridge {
  listen(name: string, listener: (payload: unknown) => void): ListenerHandle;
  /** Ignores a missing or unknown handle: some views unsubscribe before they have subscribed. */
  stopListening(handle?: ListenerHandle): void;
  emit(name: string, envelope?: { data: unknown }): void;
  /** Replaces any earlier handler of that name. */
  handle(name: string, handler: (payload: unknown) => Promise<unknown>): void;
  /** Rejects when there is no handler, when the handler rejects, and on timeout. */
  send(name: string, envelope: { data: unknown; timeout?: number }): Promise<unknown>;
  /** Tells the other side that the handlers are registered, so that it may start sending. */
  sendReady(): void;
  /** Calls the listener when the other side is ready. */
  onReady(listener: () => void): void;
}

/** The wire format, sent as JSON. */
export type BridgeMessage =
  | { kind: 'ready' }
  | { kind: 'event'; name: string; data?: unknown }
  | { kind: 'request'; id: number; name: string; data?: unknown }
  | { kind: 'answer'; id: number; data?: unknown }
  | { kind: 'failure'; id: number; message: string };

/** Carries JSON-encoded messages to and from the other side. */
export interface Transport {
  post(json: string): void;
  onMessage(listener: (json: string) => void): void;
}

export type Side = 'system' | 'host';

export type MessageWatcher = (from: Side, message: BridgeMessage) => void;
