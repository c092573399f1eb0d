/*
 * Checks `recordMessage` by folding a short exchange into entries, with both sides using the same
 * request id.
 */
import type { BridgeMessage } from 'lumtor-store-platform';
import { type MessageEntry, recordMessage } from './messageLog';

/**
 * Messages are 10 ms apart, starting at 0, so durations follow from their positions.
 */
const recorded = (...messages: [from: 'system' | 'host', message: BridgeMessage][]) =>
  messages.reduce<readonly MessageEntry[]>(
    (entries, [from, message], index) => recordMessage(entries, from, message, index * 10),
    [],
  );

const name = 'rov.evovovodore.coreapi.ern.api.request.updateNetworkSessionNative';

it("merges each response into the other side's request, and redacts tokens", () => {
  const entries = recorded(
    ['host', { kind: 'request', id: 1, name }],
    ['system', { kind: 'request', id: 1, name, data: { token: 'abcdefgh' } }],
    ['host', { kind: 'answer', id: 1, data: 'done' }],
    ['system', { kind: 'failure', id: 1, message: 'Nobody handles it' }],
  );
  // The host's request at 0 fails at 30, so 30 ms; the system's, at 10, is answered at 20, so 10
  // ms.
  expect(entries).toMatchObject([
    { from: 'host', response: { failed: true, data: 'Nobody handles it', duration: 30 } },
    {
      from: 'system',
      api: 'core',
      name: 'updateNetworkSessionNative',
      data: { token: 'abcd…' },
      response: { failed: false, data: 'done', duration: 10 },
    },
  ]);
});
