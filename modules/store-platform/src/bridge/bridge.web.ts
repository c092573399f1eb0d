import { createMemoryTransports } from './createMemoryTransports';
import { createMessageBridge } from './createMessageBridge';
import type { MessageBridge, MessageWatcher } from './MessageBridge';

const watchers = new Set<MessageWatcher>();

const transports = createMemoryTransports((from, message) => {
  for (const watcher of watchers) watcher(from, message);
});

export const bridge: MessageBridge = createMessageBridge(transports.system);

export const hostBridge: MessageBridge = createMessageBridge(transports.host);

export const watchMessages = (watcher: MessageWatcher): (() => void) => {
  watchers.add(watcher);
  return () => watchers.delete(watcher);
};
