import { useEffect, useState } from 'react';
import styles from './StatusBar.module.css';

const timeNow = () => new Date().toLocaleTimeString('nl', { hour: '2-digit', minute: '2-digit' });

export const StatusBar = () => {
  const [time, setTime] = useState(timeNow);

  useEffect(() => {
    const timer = setInterval(() => setTime(timeNow()), 10_000);
    return () => clearInterval(timer);
  }, []);

  return (
    <div className={styles.bar} aria-hidden="true">
      <span>{time}</span>
      <svg aria-hidden="true" width="46" height="12" viewBox="0 0 46 12" fill="currentColor">
        <path d="M0 8h3v4H0z M4.5 5.5h3V12h-3z M9 3h3v9H9z M13.5 0h3v12h-3z" />
        <path
          d="M24.5.5h16a2.5 2.5 0 0 1 2.5 2.5v6a2.5 2.5 0 0 1-2.5 2.5h-16A2.5 2.5 0 0 1 22 9V3A2.5 2.5 0 0 1 24.5.5z"
          fill="none"
          stroke="currentColor"
          opacity=".5"
        />
        <path d="M24 2.5h15v7H24z M44.5 4v4c1-.2 1.5-1 1.5-2s-.5-1.8-1.5-2z" />
      </svg>
    </div>
  );
};
