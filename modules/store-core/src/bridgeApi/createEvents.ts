import type { ListenerHandle, MessageBridge } from 'lumtor-store-platform';
import {
  type AnyMessage,
  type ArgumentsOf,
  capitalized,
  messageName,
  type PayloadOf,
  readPayload,
} from './message';

type Table = Record<string, AnyMessage>;
type Listener<Message> = (payload: PayloadOf<Message>) => void;

export type Events<Messages extends Table> = {
  [Name in keyof Messages & string as `add${Capitalize<Name>}EventListener`]: (
    listener: Listener<Messages[Name]>,
  ) => ListenerHandle;
} & {
  [Name in keyof Messages & string as `remove${Capitalize<Name>}EventListener`]: (
    handle?: ListenerHandle,
  ) => void;
} & {
  [Name in keyof Messages & string as `emit${Capitalize<Name>}`]: (
    ...args: ArgumentsOf<Messages[Name]>
  ) => void;
};

/** Makes add…EventListener, remove…EventListener and emit… for each event of the table. */
export const createEvents = <Messages extends Table>(
  bridge: MessageBridge,
  api: { name: string; identifier: string },
  messages: Messages,
): Events<Messages> => {
  const events: Record<string, unknown> = {};
  for (const [name, message] of Object.entries(messages)) {
    const fullName = messageName(api.identifier, 'event', name);
    const suffix = capitalized(name);
    events[`add${suffix}EventListener`] = (listener: Listener<unknown>) =>
      bridge.listen(fullName, listener as (payload: unknown) => void);
    events[`remove${suffix}EventListener`] = (handle?: ListenerHandle) =>
      bridge.stopListening(handle);
    events[`emit${suffix}`] = (...args: unknown[]) => {
      if (args.length === 0 && !message.fields) return bridge.emit(fullName);
      const { payload } = readPayload(message, args, { api: api.name, message: name });
      bridge.emit(fullName, { data: payload });
    };
  }
  return events as Events<Messages>;
};
