/*
 * Frames a developer tool as a section whose title is both its heading and its accessible name.
 */
import type { ReactNode } from 'react';
import styles from './Panel.module.css';

interface PanelProps {
  title: string;
  /**
   * Controls placed in the header, next to the title.
   */
  tools?: ReactNode;
  children: ReactNode;
}

export const Panel = ({ title, tools, children }: PanelProps) => (
  <section className={styles.panel} aria-label={title}>
    <header className={styles.header}>
      <h2 className={styles.title}>{title}</h2>
      {tools}
    </header>
    {children}
  </section>
);
