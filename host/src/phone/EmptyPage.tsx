/*
 * Renders a centrepiece for a page without content: a drawing of an empty basket above a title and
 * a line of text, both supplied by the caller.
 */
import styles from './EmptyPage.module.css';

interface EmptyPageProps {
  title: string;
  body: string;
}

/**
 * Keeps no state. The drawing is hidden from screen readers, so the title and the body must carry
 * the message by themselves.
 */
export const EmptyPage = ({ title, body }: EmptyPageProps) => (
  <section className={styles.page}>
    <svg aria-hidden="true" width="132" height="104" viewBox="0 0 132 104" fill="none">
      <ellipse cx="66" cy="95" rx="52" ry="6" fill="#eeebe8" />
      <path d="M25 45h82l-8 40a8 8 0 0 1-8 6H41a8 8 0 0 1-8-6z" fill="#fff" stroke="#c9c6c3" />
      <path
        d="M44 45 62 17 M88 45 70 17 M50 57v20 M66 57v20 M82 57v20"
        stroke="#c9c6c3"
        strokeWidth="3"
        strokeLinecap="round"
      />
      <path d="M93 27c0-10 7-17 17-17 0 10-7 17-17 17z" fill="#a1c826" />
      <path d="M93 40V27l7-8" stroke="#4b8505" strokeWidth="2" strokeLinecap="round" />
    </svg>
    <h1 className={styles.title}>{title}</h1>
    <p className={styles.text}>{body}</p>
  </section>
);
