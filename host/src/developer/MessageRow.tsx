import { memo } from 'react';
import { parseJson } from '../bridge';
import type { MessageEntry } from '../messages';
import styles from './MessageRow.module.css';

const timeOf = (at: number) => {
  const time = new Date(at);
  return `${time.toLocaleTimeString('nl')}.${String(time.getMilliseconds()).padStart(3, '0')}`;
};

/** Some messages carry JSON as a text. */
const opened = (data: unknown) =>
  typeof data === 'string' && /^[{[]/.test(data) ? (parseJson(data) ?? data) : data;

/** As much as fits on one line; a page of products would hold up the whole list. */
const beginningOf = (data: unknown) => JSON.stringify(data)?.slice(0, 300);

const outcomeOf = ({ kind, answer }: MessageEntry) => {
  if (kind === 'event') return '';
  if (!answer) return 'waiting';
  return answer.failed ? 'failed' : `${answer.after} ms`;
};

export const MessageRow = memo(({ entry }: { entry: MessageEntry }) => {
  const { from, api, name, at, data, answer } = entry;
  return (
    <li>
      <details className={styles.message}>
        <summary className={styles.summary}>
          <time className={styles.time}>{timeOf(at)}</time>
          <span className={from === 'host' ? styles.fromHost : styles.fromSystem}>
            {from === 'host' ? 'Host → App' : 'App → Host'}
          </span>
          <span className={styles.name}>{name}</span>
          <span className={styles.payload}>{beginningOf(opened(data))}</span>
          <span className={answer?.failed ? styles.failed : styles.outcome}>
            {outcomeOf(entry)}
          </span>
        </summary>
        <div className={styles.body}>
          <p>{api}</p>
          <pre>{JSON.stringify(opened(data), null, 2) ?? 'No payload'}</pre>
          {answer?.data !== undefined ? (
            <>
              <p>{answer.failed ? 'Failed' : 'Answer'}</p>
              <pre>{JSON.stringify(opened(answer.data), null, 2)}</pre>
            </>
          ) : null}
        </div>
      </details>
    </li>
  );
});
