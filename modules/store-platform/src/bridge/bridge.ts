import { createMessageBridge } from './createMessageBridge';
import type { MessageBridge, MessageWatcher } from './MessageBridge';
import NativeLumtorMessageBridge from './NativeLumtorMessageBridge';

/** The app's side. */
export const bridge: MessageBridge = createMessageBridge(NativeLumtorMessageBridge);

const unavailable = (): never => {
  throw new Error("The host's side of the bridge is only available in the browser and in tests");
};

/** The host's side, in the browser and in tests. */
export const hostBridge: MessageBridge = {
  listen: unavailable,
  stopListening: unavailable,
  emit: unavailable,
  handle: unavailable,
  send: unavailable,
  sendReady: unavailable,
  onReady: unavailable,
};

/** Subscribes to all traffic, in the browser and in tests. Returns the unsubscribe function. */
export const watchMessages: (watcher: MessageWatcher) => () => void = unavailable;
