/*
 * Connects the shared messages to the `host.shown` store: the cart's total goes into `badgeTotal`,
 * and navigation requests switch the dialog overlay or follow a link. The overlay is a flag in
 * that store, not a screen that gets opened.
 */
import * as v from 'valibot';
import { maybeString } from '../bridge';
import type { HostApi } from '../hostApi';
import type { MiniApp } from '../MiniApp';

/** The root that renders dialogs above everything else. */
export const dialogRoot = 'FullScreenOverlay';

const setOverlay = (host: HostApi, overlay: boolean) =>
  host.shown.update((state) => ({ ...state, overlay }));

/** The messages that all mini-apps share. Sessions are in ../sessions.ts. */
export const core: MiniApp = {
  title: 'Core',
  launches: [
    {
      root: dialogRoot,
      title: 'Dialog overlay',
      props: {},
      startsEmpty: true,
      // Because of `open`, launching this only sets the flag instead of opening another root.
      open: (host) => setOverlay(host, true),
    },
  ],

  connect(host) {
    const coreApi = host.api('coreapi');
    coreApi.on('cartTotalPrice', v.number(), (badgeTotal) =>
      host.shown.update((state) => ({ ...state, badgeTotal })),
    );

    const navigationApi = host.api('navigationapi');
    // The overlay's name is not a link, so it is caught before `openLink` gets the path.
    navigationApi.handle('navigate', v.object({ path: maybeString }), ({ path }) =>
      path === dialogRoot ? setOverlay(host, true) : host.openLink(path),
    );
    navigationApi.handle('back', v.unknown(), () => setOverlay(host, false));
  },
};
