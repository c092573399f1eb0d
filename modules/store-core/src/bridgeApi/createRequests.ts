import type { MessageBridge } from 'lumtor-store-platform';
import {
  type AnyMessage,
  type ArgumentsOf,
  capitalized,
  messageName,
  type PayloadOf,
  readPayload,
} from './message';

type Table = Record<string, AnyMessage>;

export type Requests<Messages extends Table> = {
  [Name in keyof Messages & string as `register${Capitalize<Name>}RequestHandler`]: (
    handler: (payload: PayloadOf<Messages[Name]>) => Promise<unknown>,
  ) => void;
} & {
  [Name in keyof Messages & string]: (
    ...args: [...ArgumentsOf<Messages[Name]>, timeout?: number]
  ) => Promise<unknown>;
};

/** Makes register…RequestHandler and the sender for each request of the table. */
export const createRequests = <Messages extends Table>(
  bridge: MessageBridge,
  api: { name: string; identifier: string },
  messages: Messages,
): Requests<Messages> => {
  const requests: Record<string, unknown> = {};
  for (const [name, message] of Object.entries(messages)) {
    const fullName = messageName(api.identifier, 'request', name);
    requests[`register${capitalized(name)}RequestHandler`] = (
      handler: (payload: unknown) => Promise<unknown>,
    ) => bridge.handle(fullName, handler);
    requests[name] = (...args: unknown[]) => {
      const { payload, rest } = readPayload(message, args, { api: api.name, message: name });
      return bridge.send(fullName, { data: payload, timeout: rest[0] as number | undefined });
    };
  }
  return requests as Requests<Messages>;
};
