import styles from './Json.module.css';

const key = /("(?:[^"\\]|\\.)*"(?=: ))/;

/** Indented, with the names of the fields set off. */
export const Json = ({ value }: { value: unknown }) => (
  <pre className={styles.json}>
    {JSON.stringify(value, null, 2)
      .split(key)
      .map((part, position) =>
        position % 2 === 0 ? (
          part
        ) : (
          // biome-ignore lint/suspicious/noArrayIndexKey: a text's parts have nothing but their place
          <span key={position} className={styles.key}>
            {part}
          </span>
        ),
      )}
  </pre>
);
