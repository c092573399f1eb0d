import { maybeString } from '../bridge';
import type { MiniApp } from '../MiniApp';

export const overlay: MiniApp = {
  title: 'Persisted overlay',
  launches: [
    {
      root: 'VezoveZezudPersistedFullScreenOverlayMiniApp',
      title: 'Promotion overlay',
      persistent: true,
      props: (host) => ({ featureFlags: [...host.featureFlags(), { name: 'BUNDLE_CLOUD' }] }),
    },
  ],

  connect(host) {
    host.api('persistedfullscreenoverlayapi').on('openDeeplink', maybeString, host.openLink);
  },
};
