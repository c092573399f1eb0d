import type { BridgeLine } from './MessageBridge';

/** The native module that a host application provides; ARCHITECTURE.md holds the contract. */
export interface NativeMessageModule {
  post(text: string): void;
}

export interface NativeMessageEvents {
  addListener(event: 'message', listener: (text: string) => void): unknown;
}

export const createNativeLine = (
  nativeModule: NativeMessageModule,
  events: NativeMessageEvents,
): BridgeLine => ({
  post: (text) => nativeModule.post(text),
  receive: (listener) => {
    events.addListener('message', listener);
  },
});
