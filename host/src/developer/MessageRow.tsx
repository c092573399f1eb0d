import { memo, useState } from 'react';
import type { MessageEntry } from '../messages';
import { MessageBody } from './MessageBody';
import styles from './MessageRow.module.css';
import { readPayload } from './readPayload';

const timeOf = (at: number) => {
  const time = new Date(at);
  return `${time.toLocaleTimeString('nl')}.${String(time.getMilliseconds()).padStart(3, '0')}`;
};

/** As much as fits on one line; a page of products would hold up the whole list. */
const beginningOf = (data: unknown) => JSON.stringify(readPayload(data))?.slice(0, 300);

const outcomeOf = ({ kind, answer }: MessageEntry) => {
  if (kind === 'event') return '';
  if (!answer) return 'waiting';
  return answer.failed ? 'failed' : `${answer.after} ms`;
};

export const MessageRow = memo(({ entry }: { entry: MessageEntry }) => {
  const { from, name, at, data, answer } = entry;
  const [isOpen, setIsOpen] = useState(false);
  return (
    <li>
      <details
        className={styles.message}
        onToggle={({ currentTarget }) => setIsOpen(currentTarget.open)}
      >
        <summary className={styles.summary}>
          <time className={styles.time}>{timeOf(at)}</time>
          <span className={from === 'host' ? styles.fromHost : styles.fromSystem}>
            {from === 'host' ? 'Host → App' : 'App → Host'}
          </span>
          <span className={styles.name}>{name}</span>
          <span className={styles.payload}>{beginningOf(data)}</span>
          <span className={answer?.failed ? styles.failed : styles.outcome}>
            {outcomeOf(entry)}
          </span>
        </summary>
        {isOpen ? <MessageBody entry={entry} /> : null}
      </details>
    </li>
  );
});
