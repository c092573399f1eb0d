import { maybeString } from '../bridge';
import type { Launch, MiniApp } from '../MiniApp';

/** The root is always mounted. A launch opens its cloud by adding one article to a prepared cart. */
const launch = (title: string, quantities: Record<string, number>, articleId: string): Launch => ({
  root: 'VezoveZezudPersistedFullScreenOverlayMiniApp',
  title,
  persistent: true,
  props: (host) => ({ featureFlags: [...host.featureFlags(), { name: 'BUNDLE_CLOUD' }] }),
  prepare: (host) => host.cart.seed({ quantities }),
  afterMount: (host) => host.cart.changeArticles({ articleId, count: 1 }),
});

export const overlay: MiniApp = {
  title: 'Persisted overlay',
  launches: [
    launch('Multi-buy in progress', {}, 'avocado'),
    launch('Bundle in progress', { pasta: 1 }, 'mozzarella'),
    launch('Completed promotion', { chocolate: 2 }, 'chocolate'),
  ],

  connect(host) {
    host.api('persistedfullscreenoverlayapi').on('openDeeplink', maybeString, host.openLink);
  },
};
