import type { Host } from '../host';
import { isRegistered, RootView } from '../roots';
import { viewInFront } from '../screens';
import { useStore } from '../state';
import styles from './layers.module.css';
import { TabBar } from './TabBar';
import { TabView } from './TabView';

const persistedOverlay = 'VezoveZezudPersistedFullScreenOverlayMiniApp';

/** What the customer sees before anything opens above it. */
export const Tabs = ({ host }: { host: Host }) => {
  const { settings } = host;
  const shown = useStore(host.shown);
  const { locale } = useStore(host.sessions);

  return (
    <>
      <main className={styles.stage}>
        {shown.visited.map((tab) => (
          <div
            key={`${tab} ${shown.mounting}`}
            className={styles.layer}
            hidden={tab !== viewInFront(shown)}
          >
            <TabView tab={tab} settings={settings} />
          </div>
        ))}
      </main>
      <TabBar
        chosen={shown.tab}
        isCovered={shown.screens.length > 0}
        locale={locale}
        badgeTotal={shown.badgeTotal}
        onChoose={host.chooseTab}
      />
      {isRegistered(persistedOverlay) ? (
        <div className={styles.overlay}>
          <RootView
            name={persistedOverlay}
            properties={{ featureFlags: settings.flags.map((name) => ({ name })) }}
          />
        </div>
      ) : null}
    </>
  );
};
