import type { BridgeMessage, ListenerHandle, MessageBridge, Transport } from './MessageBridge';

/** Every REST response waits for the host, so an unresponsive host must not hang the app. */
const defaultTimeout = 10_000;

interface PendingRequest {
  resolve: (response: unknown) => void;
  reject: (error: Error) => void;
  timer: ReturnType<typeof setTimeout>;
}

const errorMessage = (error: unknown) => (error instanceof Error ? error.message : String(error));

/** An exception in a native event listener is fatal in a release build, so this never throws. */
const parseMessage = (json: string): BridgeMessage | undefined => {
  try {
    return JSON.parse(json);
  } catch {
    // The message is not logged: it may hold a token.
    console.error('Ignored a bridge message that is not valid JSON');
    return undefined;
  }
};

export const createMessageBridge = (transport: Transport): MessageBridge => {
  const listenersByName = new Map<string, Map<number, (payload: unknown) => void>>();
  const handlers = new Map<string, (payload: unknown) => Promise<unknown>>();
  const pendingRequests = new Map<number, PendingRequest>();
  let readyListener: (() => void) | undefined;
  let lastId = 0;

  const post = (message: BridgeMessage) => transport.post(JSON.stringify(message));

  const dispatchEvent = (name: string, payload: unknown) => {
    const listeners = listenersByName.get(name);
    // Iterate over a copy: a listener may subscribe or unsubscribe others.
    for (const [id, listener] of [...(listeners ?? [])]) {
      try {
        if (listeners?.has(id)) listener(payload);
      } catch (error) {
        console.error(`A listener of "${name}" failed:`, error);
      }
    }
  };

  const respond = async (id: number, name: string, payload: unknown) => {
    try {
      const handler = handlers.get(name);
      if (!handler) throw new Error(`No handler for the request "${name}"`);
      post({ kind: 'answer', id, data: await handler(payload) });
    } catch (error) {
      post({ kind: 'failure', id, message: errorMessage(error) });
    }
  };

  const takePendingRequest = (id: number): PendingRequest | undefined => {
    const request = pendingRequests.get(id);
    if (request) clearTimeout(request.timer);
    pendingRequests.delete(id);
    return request;
  };

  transport.onMessage((json) => {
    const message = parseMessage(json);
    switch (message?.kind) {
      case 'ready':
        return readyListener?.();
      case 'event':
        return dispatchEvent(message.name, message.data);
      case 'request':
        return void respond(message.id, message.name, message.data);
      case 'answer':
        return takePendingRequest(message.id)?.resolve(message.data);
      case 'failure':
        return takePendingRequest(message.id)?.reject(new Error(message.message));
    }
  });

  return {
    listen(name, listener) {
      const handle: ListenerHandle = { name, id: ++lastId };
      const listeners = listenersByName.get(name) ?? new Map();
      listenersByName.set(name, listeners.set(handle.id, listener));
      return handle;
    },
    stopListening(handle) {
      if (handle) listenersByName.get(handle.name)?.delete(handle.id);
    },
    emit(name, envelope) {
      post({ kind: 'event', name, data: envelope?.data });
    },
    handle(name, handler) {
      handlers.set(name, handler);
    },
    send(name, { data, timeout = defaultTimeout }) {
      const response = new Promise((resolve, reject) => {
        const id = ++lastId;
        const fail = (message: string) => takePendingRequest(id)?.reject(new Error(message));
        const timer = setTimeout(
          () => fail(`No response to "${name}" within ${timeout} ms`),
          timeout,
        );
        pendingRequests.set(id, { resolve, reject, timer });
        try {
          post({ kind: 'request', id, name, data });
        } catch (error) {
          fail(errorMessage(error));
        }
      });
      // Some callers fire and forget; that must not become an unhandled rejection.
      response.catch(() => undefined);
      return response;
    },
    sendReady() {
      post({ kind: 'ready' });
    },
    onReady(listener) {
      readyListener = listener;
    },
  };
};
