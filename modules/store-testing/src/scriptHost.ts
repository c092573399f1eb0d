import { act } from '@testing-library/react-native';
import { messageName } from 'lumtor-store-core';
import { type BridgeMessage, hostBridge, watchMessages } from 'lumtor-store-platform';

export interface ScriptedHost {
  /**
   * The payloads of the events and requests of this name that the app sent during this test. Null
   * stands for none, because Jest's `toEqual` takes `[undefined]` for `[]`.
   */
  received(message: string): unknown[];
  /** Sends an event to the app and waits until it has been delivered. */
  emit(event: string, data?: unknown): Promise<void>;
  /** Sends a request to the app and resolves with the response. */
  request(request: string, data?: unknown): Promise<unknown>;
  /** Responds to the app's requests of this name from now on. */
  respond(request: string, handler?: (data: unknown) => unknown): void;
}

/** Plays the host for one bridge API, such as "campaignapi". Call it outside of tests and hooks. */
export const scriptHost = (api: string): ScriptedHost => {
  let sentByApp: BridgeMessage[] = [];
  watchMessages((from, message) => {
    if (from !== 'host') sentByApp.push(message);
  });
  beforeEach(() => {
    sentByApp = [];
  });

  return {
    received: (message) => {
      const names = [messageName(api, 'event', message), messageName(api, 'request', message)];
      return sentByApp.flatMap((sent) =>
        'name' in sent && names.includes(sent.name) ? [sent.data ?? null] : [],
      );
    },
    emit: (event, data) =>
      act(async () =>
        hostBridge.emit(
          messageName(api, 'event', event),
          data === undefined ? undefined : { data },
        ),
      ),
    request: async (request, data) =>
      act(() => hostBridge.send(messageName(api, 'request', request), { data })),
    respond: (request, handler) =>
      hostBridge.handle(messageName(api, 'request', request), async (data) => handler?.(data)),
  };
};
