import type { BridgeMessage } from 'lumtor-store-platform';
import type { MessageEntry } from './MessageEntry';

const longest = 500;

const secret = /token|secret|password/i;

/** A developer needs to see that there is a token, not to have it on every screen and picture. */
const withoutSecrets = (data: unknown): unknown =>
  data === undefined
    ? undefined
    : JSON.parse(
        JSON.stringify(data, (key, value) =>
          secret.test(key) && typeof value === 'string' ? `${value.slice(0, 4)}…` : value,
        ),
      );

/** "rov.evovovodore.coreapi.ern.api.event.onNativeReady" speaks of "core" and "onNativeReady". */
const readName = (fullName: string) => {
  const [, , api = '', , , , ...name] = fullName.split('.');
  return name.length > 0
    ? { api: api.replace(/api$/, ''), name: name.join('.') }
    : { api: '', name: fullName };
};

/** An answer joins its request, so that one errand is one line. */
export const recordMessage = (
  entries: readonly MessageEntry[],
  from: 'system' | 'host',
  message: BridgeMessage,
  at: number,
): readonly MessageEntry[] => {
  if (message.kind === 'answer' || message.kind === 'failure') {
    const asker = from === 'host' ? 'system' : 'host';
    const failed = message.kind === 'failure';
    const data = failed ? message.message : withoutSecrets(message.data);
    return entries.map((entry) =>
      entry.request === `${asker}-${message.id}`
        ? { ...entry, answer: { failed, data, after: at - entry.at } }
        : entry,
    );
  }
  const { kind, name, data } = message;
  const entry = {
    number: (entries.at(-1)?.number ?? 0) + 1,
    request: kind === 'request' ? `${from}-${message.id}` : undefined,
    at,
    from,
    kind,
    ...readName(name),
    data: withoutSecrets(data),
  };
  return [...entries, entry].slice(-longest);
};
