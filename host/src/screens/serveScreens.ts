/*
 * Turns messages from the bridge into updates of the shared Shown store. The handlers read fields
 * from a message and pass them to the helpers above them, which build a page, a root or a toast
 * and leave the order of the screens to the functions of Screen.ts. Link targets go through
 * openLink, where pageForLink picks the page. The returned methods let the host make such changes
 * itself, and tellView reports the other way, to the shopping API.
 */
import type { MessageBridge } from 'lumtor-store-platform';
import { connectApi, Fields } from '../bridge';
import type { Store } from '../state';
import { type HostPage, hostPages, pageForLink } from './hostPages';
import { chooseTab, closeView, openScreen, type Shown } from './Screen';

const secondsOfToast = 5;

/** Opens and closes what the system asks for. */
export const serveScreens = (bridge: MessageBridge, shown: Store<Shown>) => {
  const core = connectApi(bridge, 'coreapi');
  const navigation = connectApi(bridge, 'navigationapi');
  const designSystem = connectApi(bridge, 'designsystemapi');
  const overlay = connectApi(bridge, 'persistedfullscreenoverlayapi');
  const shopping = connectApi(bridge, 'shoppingapi');
  let lastView = 0;
  const nextViewId = () => `view-${++lastView}`;

  const openPage = (page: HostPage) =>
    shown.update((now) => openScreen(now, { kind: 'page', viewId: nextViewId(), page }));

  const openRoot = (name: string, properties: Record<string, unknown>) => {
    // An id in the properties wins, and openScreen then replaces a screen that has the same id. A
    // generated id is not written back into the properties.
    const viewId = String(properties.viewId ?? nextViewId());
    shown.update((now) => openScreen(now, { kind: 'root', viewId, name, properties }));
  };

  const openLink = (target: string | undefined) => {
    if (target) openPage(pageForLink(target));
  };

  // Either part may be missing: without an id no screen matches, and without a link nothing opens.
  const close = (viewId: string | undefined, link: string | undefined) => {
    shown.update((now) => closeView(now, viewId));
    openLink(link);
  };

  // Puts the new id into the properties, so that the root is told the same id that its screen has.
  const openServerPage = (pageId: string | undefined, requestParams?: Record<string, unknown>) => {
    if (!pageId) return;
    openRoot('VezoveZezudShoppingMiniApp', {
      state: 'LUMTOR_PAGE',
      viewId: nextViewId(),
      pageId,
      requestParams,
    });
  };

  // The default stands in only for an undefined duration, so 0 is kept. Without a message the
  // current toast stays.
  const showToast = (message: string | undefined, seconds = secondsOfToast) => {
    if (message) shown.update((now) => ({ ...now, toast: { message, seconds } }));
  };

  // The payload is the number itself, not an object with fields. Anything else leaves the last
  // total as it was.
  core.on('cartTotalPrice', (_fields, cents) => {
    if (typeof cents === 'number') shown.update((now) => ({ ...now, badgeTotal: cents }));
  });
  // The fixed id keeps a repeated event from stacking a second sign-in screen.
  core.on('onTwoFactorAuthenticationRequired', () =>
    openRoot('VezoveZezudEntryMiniApp', {
      viewId: 'two-factor',
      initData: { state: 'LOGIN', initData: { state: 'TWO_FACTOR_AUTHENTICATION' } },
    }),
  );

  navigation.serve('navigate', (destination) => {
    const path = new Fields(destination).text('path');
    if (path === 'FullScreenOverlay') shown.update((now) => ({ ...now, overlay: true }));
    else openLink(path);
  });
  // Lowers only the overlay; the screens below it stay open.
  navigation.serve('back', () => shown.update((now) => ({ ...now, overlay: false })));

  designSystem.on('close', (sent) => close(sent.text('viewId'), sent.text('target')));
  designSystem.on('openTarget', (sent) => openLink(sent.text('target')));
  designSystem.on('openLumtorPage', (sent) =>
    openServerPage(sent.text('pageId'), sent.entries('params')),
  );
  designSystem.on('showToast', (sent) => showToast(sent.text('message'), sent.number('duration')));

  overlay.on('openDeeplink', (_fields, link) => openLink(String(link ?? '')));

  shopping.on('openDeeplink', (sent) => openLink(sent.text('target')));
  shopping.on('showPdp', (sent) =>
    openPage(hostPages.product({ Product: sent.text('articleId') })),
  );
  shopping.on('showAlternatives', (sent) =>
    openPage(hostPages.alternatives({ Product: sent.text('articleId') })),
  );
  shopping.on('onPageDismiss', (sent) => close(sent.text('viewId'), sent.text('link')));
  shopping.on('onAddToCalendar', (sent) =>
    openPage(hostPages.calendar({ From: sent.text('windowStart'), To: sent.text('windowEnd') })),
  );
  shopping.on('onShowToast', (sent) => showToast(sent.text('message'), sent.number('duration')));
  shopping.on('onHideSnackbar', () => shown.update((now) => ({ ...now, snackbar: undefined })));
  shopping.on('onShowSnackbar', (sent) => {
    const message = sent.text('message');
    if (!message) return;
    // The timestamp is a counter, not a time. It is read after nextViewId has counted up, so
    // 'view-7' gets 7, and a repeated message still differs from the one before.
    const snackbar = {
      viewId: nextViewId(),
      message,
      pageId: sent.text('pageId'),
      pageParams: sent.entries('params'),
      dismissTimeout: sent.number('duration'),
      timestamp: lastView,
    };
    shown.update((now) => ({ ...now, snackbar }));
  });

  return {
    openRoot,
    // Also closes the screens above the tabs, even when the tab is already the chosen one.
    chooseTab: (tab: string) => shown.update((now) => chooseTab(now, tab)),
    closeView: (viewId: string) => shown.update((now) => closeView(now, viewId)),
    forgetToast: () => shown.update((now) => ({ ...now, toast: undefined })),
    tellView: (viewId: string, isVisible: boolean) =>
      shopping.emit(isVisible ? 'onPageAppear' : 'onPageDisappear', viewId),
  };
};
