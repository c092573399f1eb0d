import styles from './Placeholder.module.css';

/** Stands in for a text that is being loaded. */
export const Placeholder = ({ width }: { width: number }) => (
  <span aria-hidden="true" className={styles.bar} style={{ width }} />
);
