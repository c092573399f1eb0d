import { useState } from 'react';
import type { MessageEntry } from '../messages';
import { type Store, useStore } from '../state';
import controls from './controls.module.css';
import styles from './MessageList.module.css';
import { MessageRow } from './MessageRow';
import { Panel } from './Panel';

const senders = { all: 'All', system: 'From the app', host: 'From the host' } as const;
type Sender = keyof typeof senders;

export const MessageList = ({ messages }: { messages: Store<readonly MessageEntry[]> }) => {
  const entries = useStore(messages);
  const [sender, setSender] = useState<Sender>('all');
  const [wanted, setWanted] = useState('');
  const matching = entries.filter(
    ({ from, api, name }) =>
      (sender === 'all' || from === sender) &&
      `${api} ${name}`.toLowerCase().includes(wanted.toLowerCase()),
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
            value={wanted}
            onChange={({ target }) => setWanted(target.value)}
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
      {/* The newest stands first: nobody has to scroll to see what a tap has caused. */}
      <ol className={styles.list}>
        {[...matching].reverse().map((entry) => (
          <MessageRow key={entry.number} entry={entry} />
        ))}
      </ol>
      {matching.length === 0 ? <p className={styles.nothing}>No messages</p> : null}
    </Panel>
  );
};
