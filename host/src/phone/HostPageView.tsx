import type { ReactNode } from 'react';
import type { HostPage } from '../navigation';
import type { Texts } from '../texts';
import { CodeForm } from './CodeForm';
import styles from './HostPageView.module.css';
import { TitleBar } from './TitleBar';

interface HostPageViewProps {
  page: HostPage;
  texts: Texts;
  onBack: () => void;
  /** Replaces the list of details. */
  children?: ReactNode;
}

export const HostPageView = ({ page, texts, onBack, children }: HostPageViewProps) => (
  <article className={styles.page}>
    <TitleBar title={texts.pages[page.kind].title} back={{ label: texts.back, onClick: onBack }} />
    {page.embeddedUrl ? (
      <iframe
        className={styles.frame}
        src={page.embeddedUrl}
        title={texts.pages[page.kind].title}
      />
    ) : (
      <p className={styles.body}>{texts.pages[page.kind].body}</p>
    )}
    {children ?? (
      <dl className={styles.details}>
        {Object.entries(page.details)
          .filter(([, value]) => value)
          .map(([name, value]) => (
            <div key={name} className={styles.detail}>
              <dt>{texts.details[name as keyof HostPage['details']]}</dt>
              <dd>{value}</dd>
            </div>
          ))}
      </dl>
    )}
    {page.submitCode ? (
      <CodeForm texts={texts.code} submitCode={page.submitCode} onAccepted={onBack} />
    ) : null}
    {page.externalUrl ? (
      <a className={styles.link} href={page.externalUrl} target="_blank" rel="noreferrer">
        {texts.openExternally}
      </a>
    ) : null}
  </article>
);
