import { useEffect } from 'react';
import type { Host } from '../host';
import { snackbarRoot } from '../miniApps/designSystem';
import { useStore } from '../useStore';
import styles from './Notices.module.css';
import { RootView } from './RootView';

/** The toast and the snackbar, above the tab bar. */
export const Notices = ({ host }: { host: Host }) => {
  const { toast, snackbar } = useStore(host.shown);

  useEffect(() => {
    if (!toast) return;
    const timer = setTimeout(host.hideToast, toast.seconds * 1000);
    return () => clearTimeout(timer);
  }, [toast, host]);

  return (
    <div className={styles.notices}>
      {toast ? (
        <p className={styles.toast} role="status">
          {toast.message}
        </p>
      ) : null}
      {snackbar ? (
        <RootView
          key={snackbar.timestamp}
          name={snackbarRoot}
          props={{ ...snackbar, isVisible: true }}
        />
      ) : null}
    </div>
  );
};
