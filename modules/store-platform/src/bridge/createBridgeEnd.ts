import type { BridgeLine, BridgeMessage, ListenerHandle, MessageBridge } from './MessageBridge';

/** Every REST answer waits for the host, so a silent one must not hang the app. */
const defaultTimeout = 10_000;

interface PendingRequest {
  resolve: (answer: unknown) => void;
  reject: (reason: Error) => void;
  timer: ReturnType<typeof setTimeout>;
}

const messageOf = (reason: unknown) => (reason instanceof Error ? reason.message : String(reason));

export const createBridgeEnd = (line: BridgeLine): MessageBridge => {
  const listeners = new Map<string, Map<number, (payload: unknown) => void>>();
  const handlers = new Map<string, (payload: unknown) => Promise<unknown>>();
  const pending = new Map<number, PendingRequest>();
  let lastId = 0;

  const post = (message: BridgeMessage) => line.post(JSON.stringify(message));

  const deliver = (name: string, payload: unknown) => {
    const ofName = listeners.get(name);
    // A listener may start or stop others while the event is on its way.
    for (const [id, listener] of [...(ofName ?? [])]) {
      try {
        if (ofName?.has(id)) listener(payload);
      } catch (reason) {
        console.error(`A listener of "${name}" failed:`, reason);
      }
    }
  };

  const answer = async (id: number, name: string, payload: unknown) => {
    try {
      const handler = handlers.get(name);
      if (!handler) throw new Error(`Nobody handles the request "${name}"`);
      post({ kind: 'answer', id, data: await handler(payload) });
    } catch (reason) {
      post({ kind: 'failure', id, message: messageOf(reason) });
    }
  };

  const settle = (id: number): PendingRequest | undefined => {
    const request = pending.get(id);
    if (request) clearTimeout(request.timer);
    pending.delete(id);
    return request;
  };

  line.receive((text) => {
    const message: BridgeMessage = JSON.parse(text);
    switch (message.kind) {
      case 'event':
        return deliver(message.name, message.data);
      case 'request':
        return void answer(message.id, message.name, message.data);
      case 'answer':
        return settle(message.id)?.resolve(message.data);
      case 'failure':
        return settle(message.id)?.reject(new Error(message.message));
    }
  });

  return {
    listen(name, listener) {
      const handle: ListenerHandle = { name, id: ++lastId };
      const ofName = listeners.get(name) ?? new Map();
      listeners.set(name, ofName.set(handle.id, listener));
      return handle;
    },
    stopListening(handle) {
      if (handle) listeners.get(handle.name)?.delete(handle.id);
    },
    emit(name, envelope) {
      post({ kind: 'event', name, data: envelope?.data });
    },
    handle(name, handler) {
      handlers.set(name, handler);
    },
    send(name, { data, timeout = defaultTimeout }) {
      const answer = new Promise((resolve, reject) => {
        const id = ++lastId;
        const timer = setTimeout(() => {
          settle(id)?.reject(new Error(`No answer to "${name}" within ${timeout} ms`));
        }, timeout);
        pending.set(id, { resolve, reject, timer });
        try {
          post({ kind: 'request', id, name, data });
        } catch (reason) {
          settle(id)?.reject(new Error(messageOf(reason)));
        }
      });
      // Some senders don't wait for the answer, and its failure must not count as an error then.
      answer.catch(() => undefined);
      return answer;
    },
  };
};
