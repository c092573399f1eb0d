import { NativeEventEmitter, NativeModules } from 'react-native';
import { createBridgeEnd } from './createBridgeEnd';
import { createNativeLine } from './createNativeLine';
import type { BridgeMessage, MessageBridge } from './MessageBridge';

const nativeModule = NativeModules.LumtorMessageBridge;
if (!nativeModule) {
  throw new Error('The host application provides no native module "LumtorMessageBridge"');
}

/** The system's end. */
export const bridge: MessageBridge = createBridgeEnd(
  createNativeLine(nativeModule, new NativeEventEmitter(nativeModule)),
);

const onlyNative = (): never => {
  throw new Error("On a phone the host's end of the bridge is native");
};

/** The host's end, in the browser and in tests. */
export const hostBridge: MessageBridge = {
  listen: onlyNative,
  stopListening: onlyNative,
  emit: onlyNative,
  handle: onlyNative,
  send: onlyNative,
};

/** Shows every message to a developer's tool, in the browser and in tests. */
export const watchMessages: (
  watcher: (from: 'system' | 'host', message: BridgeMessage) => void,
) => () => void = onlyNative;
