import { useEffect, useState } from 'react';
import type { Host } from '../host';
import { isRegistered, RootView } from '../roots';
import { viewInFront } from '../screens';
import { useStore } from '../state';
import { Notices } from './Notices';
import styles from './PhonePage.module.css';
import { ScreenView } from './ScreenView';
import { StatusArea } from './StatusArea';
import { TabBar } from './TabBar';
import { TabView } from './TabView';

const persistedOverlay = 'VezoveZezudPersistedFullScreenOverlayMiniApp';
const dialogOverlay = 'FullScreenOverlay';

/** Pages want to know whether the customer sees them. */
const useVisibleView = (host: Host, viewId: string) =>
  useEffect(() => {
    // A view that was mounted just now hears nothing before its own effects have run.
    const timer = setTimeout(() => host.tellView(viewId, true), 100);
    return () => {
      clearTimeout(timer);
      host.tellView(viewId, false);
    };
  }, [host, viewId]);

export const PhonePage = ({ host }: { host: Host }) => {
  const { settings } = host;
  const shown = useStore(host.shown);
  const { locale } = useStore(host.sessions);
  const [visited, setVisited] = useState<readonly string[]>([shown.tab]);
  const front = viewInFront(shown);
  useVisibleView(host, front);

  const chooseTab = (tab: string) => {
    setVisited((before) => (before.includes(tab) ? before : [...before, tab]));
    host.chooseTab(tab);
  };

  return (
    <div className={styles.phone}>
      <StatusArea />
      <main className={styles.stage}>
        {visited.map((tab) => (
          // Hidden, not gone: each tab stays where the customer left it.
          <div key={tab} className={styles.layer} hidden={tab !== front}>
            <TabView tab={tab} settings={settings} />
          </div>
        ))}
      </main>
      <TabBar
        chosen={shown.tab}
        locale={locale}
        badgeTotal={shown.badgeTotal}
        onChoose={chooseTab}
      />
      {shown.screens.map((screen) => (
        <div key={screen.viewId} className={styles.screen} hidden={screen.viewId !== front}>
          <ScreenView screen={screen} onBack={() => host.closeView(screen.viewId)} />
        </div>
      ))}
      <Notices host={host} />
      {isRegistered(persistedOverlay) ? (
        <div className={styles.overlay}>
          <RootView
            name={persistedOverlay}
            properties={{ featureFlags: settings.flags.map((name) => ({ name })) }}
          />
        </div>
      ) : null}
      {shown.overlay && isRegistered(dialogOverlay) ? (
        <div className={styles.overlay}>
          <RootView name={dialogOverlay} properties={{}} />
        </div>
      ) : null}
    </div>
  );
};
