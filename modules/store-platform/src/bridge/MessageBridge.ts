export interface ListenerHandle {
  readonly name: string;
  readonly id: number;
}

/**
 * One end of the line between the system and its native host: events, which nobody answers, and
 * requests, which get exactly one answer from the one handler of that name on the other side.
 */
export interface MessageBridge {
  listen(name: string, listener: (payload: unknown) => void): ListenerHandle;
  /** An absent or unknown handle is no fault: some views stop listening before they began. */
  stopListening(handle?: ListenerHandle): void;
  emit(name: string, envelope?: { data: unknown }): void;
  /** The handler registered last answers. */
  handle(name: string, handler: (payload: unknown) => Promise<unknown>): void;
  /** Fails when nobody handles the name, when the handler fails, and after the time-out. */
  send(name: string, envelope: { data: unknown; timeout?: number }): Promise<unknown>;
}

/** What crosses the line, as JSON text. */
export type BridgeMessage =
  | { kind: 'event'; name: string; data?: unknown }
  | { kind: 'request'; id: number; name: string; data?: unknown }
  | { kind: 'answer'; id: number; data?: unknown }
  | { kind: 'failure'; id: number; message: string };

/** How a message reaches the other end. */
export interface BridgeLine {
  post(text: string): void;
  receive(listener: (text: string) => void): void;
}
