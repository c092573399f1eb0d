import type { MessageWatcher, Side, Transport } from './MessageBridge';

/** Two connected transports. Delivery is asynchronous and by copy, as on a phone. */
export const createMemoryTransports = (watcher?: MessageWatcher): Record<Side, Transport> => {
  const listeners: Record<Side, ((json: string) => void)[]> = { system: [], host: [] };

  const createTransport = (from: Side, to: Side): Transport => ({
    post(json) {
      watcher?.(from, JSON.parse(json));
      queueMicrotask(() => {
        for (const listener of listeners[to]) listener(json);
      });
    },
    onMessage(listener) {
      listeners[from].push(listener);
    },
  });

  return { system: createTransport('system', 'host'), host: createTransport('host', 'system') };
};
