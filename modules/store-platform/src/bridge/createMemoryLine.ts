import type { BridgeLine } from './MessageBridge';

type Receiver = (text: string) => void;

/** Both ends in one script: messages arrive later and as copies, as they do on a phone. */
export const createMemoryLine = (watch?: (from: 'system' | 'host', text: string) => void) => {
  const receivers: Record<'system' | 'host', Receiver[]> = { system: [], host: [] };

  const end = (from: 'system' | 'host', to: 'system' | 'host'): BridgeLine => ({
    post(text) {
      watch?.(from, text);
      queueMicrotask(() => {
        for (const receiver of receivers[to]) receiver(text);
      });
    },
    receive(receiver) {
      receivers[from].push(receiver);
    },
  });

  return { system: end('system', 'host'), host: end('host', 'system') };
};
