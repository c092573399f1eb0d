/*
 * Wires the overlay to its surroundings: it validates the launch properties, provides the store
 * and theme, and turns a pressed link into an event for the host. The overlay itself gets the
 * analytics helper and the link callback as props, so it depends on neither singleton.
 */
import { AnalyticsHelper, RootErrorBoundary } from 'lumtor-store-app-kit';
import { arrayOrEmpty } from 'lumtor-store-core';
import { Theme } from 'lumtor-store-design-system';
import { Provider } from 'react-redux';
import * as v from 'valibot';
import { PersistedFullscreenOverlay } from './PersistedFullscreenOverlay';
import { PersistedFullscreenOverlayApi } from './PersistedFullscreenOverlayApi';
import { overlayStore } from './store';

/**
 * A missing list of flags counts as empty, which leaves the promotion cloud off.
 */
const LaunchProperties = v.object({ featureFlags: arrayOrEmpty(v.object({ name: v.string() })) });

const openDeeplink = (deeplink: string) =>
  PersistedFullscreenOverlayApi.events().emitOpenDeeplink(deeplink);

// Not `MiniAppRoot`: its providers are full-screen views, which would take every touch.
export const App = (props: object) => (
  <RootErrorBoundary isScreen={false}>
    <Provider store={overlayStore}>
      <Theme>
        <PersistedFullscreenOverlay
          analyticsHelper={AnalyticsHelper.getInstance()}
          featureFlags={v.parse(LaunchProperties, props).featureFlags}
          onOpenDeeplink={openDeeplink}
        />
      </Theme>
    </Provider>
  </RootErrorBoundary>
);
