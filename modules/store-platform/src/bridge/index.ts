export { bridge, hostBridge, watchMessages } from './bridge';
export type { BridgeMessage, ListenerHandle, MessageBridge } from './MessageBridge';
