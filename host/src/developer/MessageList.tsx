/*
 * Shows the bridge messages from a shared store, narrowed by sender and by name. The filters are
 * local state and leave the store alone, but Clear empties the store itself, for its other readers
 * too. Clear therefore also removes messages that the filters are hiding.
 */
import { useState } from 'react';
import type { MessageEntry } from '../messageLog';
import type { Store } from '../store';
import { useStore } from '../useStore';
import controls from './controls.module.css';
import styles from './MessageList.module.css';
import { MessageRow } from './MessageRow';
import { Panel } from './Panel';

/**
 * Apart from `all`, the keys must equal the `from` values of the entries, since they are compared
 * directly.
 */
const senders = { all: 'All', system: 'From the app', host: 'From the host' } as const;
/**
 * Derived from the keys, which are also the option values, so the cast in `onChange` holds.
 */
type Sender = keyof typeof senders;

export const MessageList = ({ messages }: { messages: Store<readonly MessageEntry[]> }) => {
  const entries = useStore(messages);
  const [sender, setSender] = useState<Sender>('all');
  const [filter, setFilter] = useState('');
  // The text is matched against API and name together, ignoring case: `api add` finds `addArticle`
  // of `shoppingapi`. An empty filter matches everything.
  const matching = entries.filter(
    ({ from, api, name }) =>
      (sender === 'all' || from === sender) &&
      `${api} ${name}`.toLowerCase().includes(filter.toLowerCase()),
  );

  return (
    <Panel
      title="Messages"
      tools={
        <>
          <select
            className={controls.field}
            aria-label="Sender"
            value={sender}
            onChange={({ target }) => setSender(target.value as Sender)}
          >
            {Object.entries(senders).map(([id, title]) => (
              <option key={id} value={id}>
                {title}
              </option>
            ))}
          </select>
          <input
            className={controls.field}
            type="search"
            placeholder="Filter by name"
            aria-label="Filter by name"
            value={filter}
            onChange={({ target }) => setFilter(target.value)}
          />
          <button
            type="button"
            className={controls.button}
            disabled={entries.length === 0}
            onClick={() => messages.update(() => [])}
          >
            Clear
          </button>
        </>
      }
    >
      {/* Newest first, so the result of a tap is visible without scrolling. */}
      <ol className={styles.list}>
        {[...matching].reverse().map((entry) => (
          <MessageRow key={entry.number} entry={entry} />
        ))}
      </ol>
      {matching.length === 0 ? <p className={styles.empty}>No messages</p> : null}
    </Panel>
  );
};
