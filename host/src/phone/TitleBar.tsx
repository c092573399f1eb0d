import { Icon } from './Icon';
import styles from './TitleBar.module.css';

interface TitleBarProps {
  /** A page without one has its heading below the bar. */
  title?: string;
  back?: { label: string; onClick: () => void };
}

export const TitleBar = ({ title, back }: TitleBarProps) => (
  <header className={styles.header}>
    {back ? (
      <button type="button" className={styles.back} aria-label={back.label} onClick={back.onClick}>
        <Icon name="back" />
      </button>
    ) : null}
    {title ? <h1 className={styles.title}>{title}</h1> : null}
  </header>
);
