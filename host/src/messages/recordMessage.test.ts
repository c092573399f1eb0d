/*
 * Checks how `recordMessage` pairs answers with requests when both sides use id 1, and that it
 * shortens tokens.
 */
import type { BridgeMessage } from 'lumtor-store-platform';
import type { MessageEntry } from './MessageEntry';
import { recordMessage } from './recordMessage';

/**
 * Folds the messages into entries, passing 0, 10, 20 and so on as their times.
 */
const recorded = (...messages: [from: 'system' | 'host', message: BridgeMessage][]) =>
  messages.reduce<readonly MessageEntry[]>(
    (entries, [from, message], index) => recordMessage(entries, from, message, index * 10),
    [],
  );

const name = 'rov.evovovodore.coreapi.ern.api.request.updateNetworkSessionNative';

it('joins each answer to the request of the other side', () => {
  const entries = recorded(
    ['host', { kind: 'request', id: 1, name }],
    ['system', { kind: 'request', id: 1, name, data: { token: 'abcdefgh' } }],
    ['host', { kind: 'answer', id: 1, data: 'done' }],
    ['system', { kind: 'failure', id: 1, message: 'Nobody handles it' }],
  );
  // Entries keep the order of the requests, not of the answers: the first is answered last, after
  // 30 - 0 = 30 ms.
  expect(entries).toMatchObject([
    { from: 'host', answer: { failed: true, data: 'Nobody handles it', after: 30 } },
    {
      from: 'system',
      api: 'core',
      name: 'updateNetworkSessionNative',
      data: { token: 'abcd…' },
      answer: { failed: false, data: 'done', after: 10 },
    },
  ]);
});
