import type { BridgeMessage, MessageBridge } from 'lumtor-store-platform';
import { isDocumentedMessage } from './checks/documentation';
import type { Phone } from './runtime/Phone';

type Response = Extract<BridgeMessage, { kind: 'answer' | 'failure' }>;

/**
 * The host's side of the bridge. It implements the protocol of docs/embedding.md by itself, as a
 * native host must, so a change of the wire format fails the check.
 */
export const connectHostBridge = (phone: Phone): MessageBridge => {
  const listeners = new Map<number, { name: string; listener: (payload: unknown) => void }>();
  const handlers = new Map<string, (payload: unknown) => Promise<unknown>>();
  const pendingRequests = new Map<number, (response: Response) => void>();
  let readyListener: (() => void) | undefined;
  let lastId = 0;

  const checkName = (message: BridgeMessage) => {
    if (!('name' in message) || isDocumentedMessage(message.name)) return;
    phone.faults.add(`docs/embedding.md does not list the message ${message.name}`);
  };

  const post = (message: BridgeMessage) => {
    checkName(message);
    phone.sendBridgeMessage(JSON.stringify(message));
  };

  const receive = async (message: BridgeMessage) => {
    checkName(message);
    if (message.kind === 'ready') {
      readyListener?.();
    } else if (message.kind === 'event') {
      for (const { name, listener } of [...listeners.values()]) {
        if (name === message.name) listener(message.data);
      }
    } else if (message.kind === 'request') {
      const { id, name, data } = message;
      try {
        const handler = handlers.get(name);
        if (!handler) throw new Error(`The host has no handler for "${name}"`);
        post({ kind: 'answer', id, data: await handler(data) });
      } catch (error) {
        phone.warnings.add(String(error));
        post({ kind: 'failure', id, message: String(error) });
      }
    } else {
      pendingRequests.get(message.id)?.(message);
    }
  };
  phone.onBridgeMessage = (json) => phone.clock.setTimeout(() => receive(JSON.parse(json)));

  return {
    listen(name, listener) {
      listeners.set(++lastId, { name, listener });
      return { name, id: lastId };
    },
    stopListening: (handle) => handle && listeners.delete(handle.id),
    emit: (name, envelope) => post({ kind: 'event', name, data: envelope?.data }),
    handle: (name, handler) => handlers.set(name, handler),
    send: (name, { data }) =>
      new Promise((resolve, reject) => {
        pendingRequests.set(++lastId, (response) =>
          response.kind === 'failure'
            ? reject(new Error(response.message))
            : resolve(response.data),
        );
        post({ kind: 'request', id: lastId, name, data });
      }),
    sendReady: () => undefined,
    onReady: (listener) => {
      readyListener = listener;
    },
  };
};
