import { useEffect } from 'react';
import type { Host } from '../host';
import { EmptyPage, isRegistered, RootView } from '../roots';
import { viewInFront } from '../screens';
import { useStore } from '../state';
import styles from './layers.module.css';
import { Notices } from './Notices';
import { ScreenView } from './ScreenView';
import { StatusArea } from './StatusArea';
import { Tabs } from './Tabs';
import { useBackButton } from './useBackButton';

const dialogOverlay = 'FullScreenOverlay';

/** Pages want to know whether the customer sees them. */
const useVisibleView = (host: Host, viewId: string, mounting: number) =>
  // biome-ignore lint/correctness/useExhaustiveDependencies: who is mounted anew has heard nothing
  useEffect(() => {
    // A view that was mounted just now hears nothing before its own effects have run.
    const timer = setTimeout(() => host.tellView(viewId, true), 100);
    return () => {
      clearTimeout(timer);
      host.tellView(viewId, false);
    };
  }, [host, viewId, mounting]);

export const PhonePage = ({ host }: { host: Host }) => {
  const shown = useStore(host.shown);
  const { framed, root } = host.settings;
  const isRootAlone = root !== undefined;
  const front = viewInFront(shown);
  useVisibleView(host, front, shown.mounting);
  // A screen that was opened alone is all there is, and stays.
  useBackButton(host, isRootAlone ? shown.screens.length - 1 : shown.screens.length);

  return (
    <div className={styles.phone}>
      {framed ? <StatusArea /> : null}
      {isRootAlone ? (
        <EmptyPage title="Closed">This screen was opened alone, and has closed itself.</EmptyPage>
      ) : (
        <Tabs host={host} />
      )}
      {shown.screens.map((screen) => (
        <div
          key={`${screen.viewId} ${shown.mounting}`}
          className={framed ? `${styles.screen} ${styles.belowStatus}` : styles.screen}
          hidden={screen.viewId !== front}
        >
          <ScreenView screen={screen} onBack={() => host.closeView(screen.viewId)} />
        </div>
      ))}
      <Notices host={host} />
      {shown.overlay && isRegistered(dialogOverlay) ? (
        <div className={styles.overlay}>
          <RootView name={dialogOverlay} properties={{}} />
        </div>
      ) : null}
    </div>
  );
};
