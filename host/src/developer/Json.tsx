import styles from './Json.module.css';

const key = /("(?:[^"\\]|\\.)*"(?=: ))/;

/** Pretty-printed JSON with highlighted keys. */
export const Json = ({ value }: { value: unknown }) => (
  <pre className={styles.json}>
    {JSON.stringify(value, null, 2)
      .split(key)
      .map((part, index) =>
        index % 2 === 0 ? (
          part
        ) : (
          // biome-ignore lint/suspicious/noArrayIndexKey: the parts have no other identity
          <span key={index} className={styles.key}>
            {part}
          </span>
        ),
      )}
  </pre>
);
