import { createBridgeEnd } from './createBridgeEnd';
import { createMemoryLine } from './createMemoryLine';
import type { BridgeMessage, MessageBridge } from './MessageBridge';

type Watcher = (from: 'system' | 'host', message: BridgeMessage) => void;

const watchers = new Set<Watcher>();

const line = createMemoryLine((from, text) => {
  for (const watcher of watchers) watcher(from, JSON.parse(text));
});

/** The system's end. */
export const bridge: MessageBridge = createBridgeEnd(line.system);

/** The host's end, in the browser and in tests. */
export const hostBridge: MessageBridge = createBridgeEnd(line.host);

/** Shows every message to a developer's tool. */
export const watchMessages = (watcher: Watcher): (() => void) => {
  watchers.add(watcher);
  return () => watchers.delete(watcher);
};
