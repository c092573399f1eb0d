import { type BridgeMessage, watchMessages } from 'lumtor-store-platform';
import { createStore, type Store } from './store';

export interface MessageEntry {
  /** Starts at 1. */
  number: number;
  /** Matches a response to its request. */
  requestKey?: string;
  /** Milliseconds since the epoch. */
  at: number;
  from: 'system' | 'host';
  kind: 'event' | 'request';
  api: string;
  name: string;
  data: unknown;
  /** Undefined while the request is pending. `duration` is in milliseconds. */
  response?: { failed: boolean; data: unknown; duration: number };
}

const maxEntries = 500;

const secretKey = /token|secret|password/i;

/** Shows that there is a token without leaking it into screenshots. */
const redact = (data: unknown): unknown =>
  data === undefined
    ? undefined
    : JSON.parse(
        JSON.stringify(data, (key, value) =>
          secretKey.test(key) && typeof value === 'string' ? `${value.slice(0, 4)}…` : value,
        ),
      );

/** "rov.evovovodore.coreapi.ern.api.event.onNativeReady" has the API "core" and the name "onNativeReady". */
const parseName = (fullName: string) => {
  const [, , api = '', , , , ...name] = fullName.split('.');
  return name.length > 0
    ? { api: api.replace(/api$/, ''), name: name.join('.') }
    : { api: '', name: fullName };
};

/** A response is merged into its request's entry. */
export const recordMessage = (
  entries: readonly MessageEntry[],
  from: 'system' | 'host',
  message: BridgeMessage,
  at: number,
): readonly MessageEntry[] => {
  if (message.kind === 'ready') return entries;
  if (message.kind === 'answer' || message.kind === 'failure') {
    const requester = from === 'host' ? 'system' : 'host';
    const failed = message.kind === 'failure';
    const data = failed ? message.message : redact(message.data);
    return entries.map((entry) =>
      entry.requestKey === `${requester}-${message.id}`
        ? { ...entry, response: { failed, data, duration: at - entry.at } }
        : entry,
    );
  }
  const { kind, name, data } = message;
  const entry = {
    number: (entries.at(-1)?.number ?? 0) + 1,
    requestKey: kind === 'request' ? `${from}-${message.id}` : undefined,
    at,
    from,
    kind,
    ...parseName(name),
    data: redact(data),
  };
  return [...entries, entry].slice(-maxEntries);
};

/** Records every bridge message from now on. */
export const createMessageLog = (): Store<readonly MessageEntry[]> => {
  const messages = createStore<readonly MessageEntry[]>([]);
  watchMessages((from, message) =>
    messages.update((entries) => recordMessage(entries, from, message, Date.now())),
  );
  return messages;
};
