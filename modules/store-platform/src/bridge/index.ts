export { bridge, hostBridge, watchMessages } from './ends';
export type { BridgeMessage, ListenerHandle, MessageBridge } from './MessageBridge';
