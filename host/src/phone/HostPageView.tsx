import type { ReactNode } from 'react';
import type { HostPage } from '../navigation';
import type { Texts } from '../texts';
import { CodeForm } from './CodeForm';
import styles from './HostPageView.module.css';
import { Icon, type IconName } from './Icon';
import { TitleBar } from './TitleBar';

/** For the pages that have little more than a sentence to show. */
const icons: Partial<Record<HostPage['kind'], IconName>> = {
  business: 'briefcase',
  household: 'house',
  privacy: 'lock',
  reminder: 'bell',
};

const nativeOnly = new Set<HostPage['kind']>(['business', 'household', 'privacy', 'reminder']);

const Intro = ({ icon, text }: { icon?: IconName; text: string }) => (
  <p className={icon ? styles.intro : styles.body}>
    {icon ? <Icon name={icon} /> : null}
    {text}
  </p>
);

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
      <Intro icon={icons[page.kind]} text={texts.pages[page.kind].body} />
    )}
    {nativeOnly.has(page.kind) ? <p className={styles.note}>{texts.nativeOnly}</p> : null}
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
