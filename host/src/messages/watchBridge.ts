/*
 * Collects bridge messages in a new store, replacing its list through `recordMessage` for each
 * one. Messages sent before the call are not in it.
 */
import { watchMessages } from 'lumtor-store-platform';
import { createStore, type Store } from '../state';
import type { MessageEntry } from './MessageEntry';
import { recordMessage } from './recordMessage';

/** Everything that crosses the bridge from now on. */
export const watchBridge = (): Store<readonly MessageEntry[]> => {
  const messages = createStore<readonly MessageEntry[]>([]);
  watchMessages((from, message) =>
    messages.update((entries) => recordMessage(entries, from, message, Date.now())),
  );
  return messages;
};
