import { Icon } from './Icon';
import styles from './TitleBar.module.css';

interface TitleBarProps {
  /** A page without one has its heading below the bar. */
  title?: string;
  /** A second line. A tap anywhere on the bar presses it. */
  subtitle?: { label: string; text: string; onClick: () => void };
  back?: { label: string; onClick: () => void };
}

export const TitleBar = ({ title, subtitle, back }: TitleBarProps) => (
  <header className={styles.header}>
    {back ? (
      <button type="button" className={styles.back} aria-label={back.label} onClick={back.onClick}>
        <Icon name="back" />
      </button>
    ) : null}
    {title ? <h1 className={styles.title}>{title}</h1> : null}
    {subtitle ? (
      <button
        type="button"
        className={styles.subtitle}
        aria-label={`${subtitle.label}: ${subtitle.text}`}
        onClick={subtitle.onClick}
      >
        <span>{subtitle.text}</span>
      </button>
    ) : null}
  </header>
);
