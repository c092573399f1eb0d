/*
 * Turns event definitions into typed methods for listening, unlistening and emitting on the
 * bridge. The mapped types derive the method names at compile time and the loop builds the same
 * names at runtime, so a change to the naming has to be made in both.
 */
import type { ListenerHandle, MessageBridge } from 'lumtor-store-platform';
import { reportError } from '../monitoring';
import {
  type AnyMessage,
  type ArgumentsOf,
  buildPayload,
  capitalize,
  messageName,
  type PayloadOf,
} from './message';

type MessageDefinitions = Record<string, AnyMessage>;
type Listener<Message> = (payload: PayloadOf<Message>) => void;

type Events<Messages extends MessageDefinitions> = {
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

/** Generates `addXEventListener`, `removeXEventListener` and `emitX` for each event `x`. */
export const createEvents = <Messages extends MessageDefinitions>(
  bridge: MessageBridge,
  api: { name: string; identifier: string },
  messages: Messages,
): Events<Messages> => {
  const events: Record<string, unknown> = {};
  for (const [name, message] of Object.entries(messages)) {
    const fullName = messageName(api.identifier, 'event', name);
    const suffix = capitalize(name);
    events[`add${suffix}EventListener`] = (listener: (payload: unknown) => void) =>
      bridge.listen(fullName, (payload) => {
        // Catching per listener keeps one failure from reaching the bridge, and the report names
        // the API and event.
        try {
          listener(payload);
        } catch (error) {
          // The bridge would only log it, where nobody sees it in production.
          reportError(error, `A listener of ${api.name}#${name} failed`);
        }
      });
    events[`remove${suffix}EventListener`] = (handle?: ListenerHandle) =>
      bridge.stopListening(handle);
    events[`emit${suffix}`] = (...args: unknown[]) => {
      // An event with `fields` goes on to `buildPayload` even without arguments, so that a missing
      // required field throws. Passing undefined explicitly counts as an argument and sends a
      // `data` key.
      if (args.length === 0 && !message.fields) return bridge.emit(fullName);
      const { payload } = buildPayload(message, args, { api: api.name, message: name });
      bridge.emit(fullName, { data: payload });
    };
  }
  // The keys are computed strings, which the compiler cannot match to the mapped type, hence the
  // cast.
  return events as Events<Messages>;
};
