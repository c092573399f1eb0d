/*
 * Renders one message as a row that folds open. The closed row shows the time, direction, name, a
 * short preview and the outcome; the full JSON is built only while the row is open, which keeps a
 * long list cheap. Payloads pass through `unwrap` in both places, so JSON inside a string reads as
 * JSON.
 */
import { memo, useState } from 'react';
import * as v from 'valibot';
import { jsonString, tryParse } from '../bridge';
import type { MessageEntry } from '../messageLog';
import { Json } from './Json';
import styles from './MessageRow.module.css';

/** Some payloads are JSON inside a string. */
const unwrap = (data: unknown) =>
  typeof data === 'string' && /^[{[]/.test(data)
    ? (tryParse(jsonString(v.unknown()), data) ?? data)
    : data;

/**
 * Adds the milliseconds, padded to three digits so that 5 ms becomes `.005` and not `.5`.
 */
const formatTime = (at: number) => {
  const time = new Date(at);
  return `${time.toLocaleTimeString('nl')}.${String(time.getMilliseconds()).padStart(3, '0')}`;
};

/** Truncated, because large payloads would slow down the list. */
const preview = (data: unknown) => JSON.stringify(unwrap(data))?.slice(0, 300);

/**
 * Events have no outcome. A request is pending until its response is there, and then shows its
 * failure or its duration.
 */
const outcomeOf = ({ kind, response }: MessageEntry) => {
  if (kind === 'event') return '';
  if (!response) return 'pending';
  return response.failed ? 'failed' : `${response.duration} ms`;
};

const MessageBody = ({ entry: { api, kind, data, response } }: { entry: MessageEntry }) => (
  <div className={styles.body}>
    <p>{`${kind === 'event' ? 'Event' : 'Request'} of the ${api} API`}</p>
    {data === undefined ? null : <Json value={unwrap(data)} />}
    {response?.data === undefined ? null : (
      <>
        <p>{response.failed ? 'Failure' : 'Response'}</p>
        <Json value={unwrap(response.data)} />
      </>
    )}
  </div>
);

/**
 * `memo` compares the entry by identity, so typing in the list's filter does not render unchanged
 * rows again. A response shows up only if it arrives in a new entry object, not by changing the
 * old one.
 */
export const MessageRow = memo(({ entry }: { entry: MessageEntry }) => {
  const { from, name, at, data, response } = entry;
  // Follows the `details` element, which opens and closes by itself.
  const [isOpen, setIsOpen] = useState(false);
  return (
    <li>
      <details
        className={styles.message}
        onToggle={({ currentTarget }) => setIsOpen(currentTarget.open)}
      >
        <summary className={styles.summary}>
          <time className={styles.time}>{formatTime(at)}</time>
          <span className={from === 'host' ? styles.fromHost : styles.fromSystem}>
            {from === 'host' ? 'Host → App' : 'App → Host'}
          </span>
          <span className={styles.name}>{name}</span>
          <span className={styles.payload}>{preview(data)}</span>
          <span className={response?.failed ? styles.failed : styles.outcome}>
            {outcomeOf(entry)}
          </span>
        </summary>
        {isOpen ? <MessageBody entry={entry} /> : null}
      </details>
    </li>
  );
});
