/*
 * Shows the data of one message and, if there is an answer with data, that data below it under its
 * own title.
 */
import type { MessageEntry } from '../messages';
import { Json } from './Json';
import styles from './MessageBody.module.css';
import { readPayload } from './readPayload';

/**
 * Undefined data leaves just the title, while `null` is still printed as JSON.
 */
const Part = ({ title, data }: { title: string; data: unknown }) => (
  <>
    <p>{title}</p>
    {data === undefined ? null : <Json value={readPayload(data)} />}
  </>
);

export const MessageBody = ({ entry }: { entry: MessageEntry }) => {
  const { api, kind, data, answer } = entry;
  return (
    <div className={styles.body}>
      <Part title={`${kind === 'event' ? 'Event' : 'Request'} of the ${api} API`} data={data} />
      {answer?.data === undefined ? null : (
        <Part title={answer.failed ? 'Failed' : 'Answer'} data={answer.data} />
      )}
    </div>
  );
};
