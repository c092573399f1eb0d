import { useEffect } from 'react';
import type { Host } from '../host';
import { snackbarRoot } from '../miniApps/designSystem';
import { focusedViewId } from '../navigation';
import { useStore } from '../useStore';
import styles from './Notices.module.css';
import { RootView } from './RootView';

/** The toast and the snackbar, above the tab bar and the basket's button. */
export const Notices = ({ host }: { host: Host }) => {
  const shown = useStore(host.shown);
  const { toast, snackbar } = shown;

  useEffect(() => {
    if (!toast) return;
    const timer = setTimeout(host.hideToast, toast.seconds * 1000);
    return () => clearTimeout(timer);
  }, [toast, host]);

  return (
    <div className={styles.notices} data-focused-view={focusedViewId(shown)}>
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
