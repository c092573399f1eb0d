import type { HostPage } from '../screens';
import styles from './HostPageView.module.css';
import { Icon } from './Icon';

interface HostPageViewProps {
  page: HostPage;
  onBack: () => void;
}

export const HostPageView = ({ page, onBack }: HostPageViewProps) => (
  <article className={styles.page}>
    <header className={styles.header}>
      <button type="button" className={styles.back} aria-label="Back" onClick={onBack}>
        <Icon name="back" />
      </button>
      <h1 className={styles.title}>{page.title}</h1>
    </header>
    <p className={styles.about}>{page.about}</p>
    <dl className={styles.details}>
      {page.details.map(([name, value]) => (
        <div key={name} className={styles.detail}>
          <dt>{name}</dt>
          <dd>{value}</dd>
        </div>
      ))}
    </dl>
    {page.link ? (
      <a className={styles.link} href={page.link} target="_blank" rel="noreferrer">
        Open in a new window
      </a>
    ) : null}
  </article>
);
