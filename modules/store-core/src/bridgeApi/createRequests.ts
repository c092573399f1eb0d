/*
 * Turns request definitions into typed senders and handler registrations on the bridge. A sender
 * splits its arguments into payload and timeout, then returns the promise of the bridge.
 */
import type { MessageBridge } from 'lumtor-store-platform';
import {
  type AnyMessage,
  type ArgumentsOf,
  buildPayload,
  capitalize,
  messageName,
  type PayloadOf,
} from './message';

type MessageDefinitions = Record<string, AnyMessage>;

type Requests<Messages extends MessageDefinitions> = {
  [Name in keyof Messages & string as `register${Capitalize<Name>}RequestHandler`]: (
    handler: (payload: PayloadOf<Messages[Name]>) => Promise<unknown>,
  ) => void;
} & {
  /**
   * The timeout comes after all payload arguments, so its position depends on the definition.
   */
  [Name in keyof Messages & string]: (
    ...args: [...ArgumentsOf<Messages[Name]>, timeout?: number]
  ) => Promise<unknown>;
};

/** Generates `registerXRequestHandler` and the sender `x` for each request `x`. */
export const createRequests = <Messages extends MessageDefinitions>(
  bridge: MessageBridge,
  api: { name: string; identifier: string },
  messages: Messages,
): Requests<Messages> => {
  const requests: Record<string, unknown> = {};
  for (const [name, message] of Object.entries(messages)) {
    const fullName = messageName(api.identifier, 'request', name);
    requests[`register${capitalize(name)}RequestHandler`] = (
      handler: (payload: unknown) => Promise<unknown>,
    ) => bridge.handle(fullName, handler);
    requests[name] = (...args: unknown[]) => {
      // For a message with six fields and no optional ones, a seventh argument of 500 gives `rest`
      // = [500]. A missing required field throws here, synchronously and before anything is sent,
      // instead of rejecting the promise.
      const { payload, rest } = buildPayload(message, args, { api: api.name, message: name });
      return bridge.send(fullName, { data: payload, timeout: rest[0] as number | undefined });
    };
  }
  return requests as Requests<Messages>;
};
