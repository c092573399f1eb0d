import * as v from 'valibot';
import { maybeString } from '../bridge';
import type { MiniApp } from '../MiniApp';

/** The root that renders dialogs above everything else. */
export const dialogRoot = 'FullScreenOverlay';

/** The messages that all mini-apps share. Sessions are in ../sessions.ts. */
export const core: MiniApp = {
  title: 'Core',
  launches: [{ root: dialogRoot, title: 'Dialog overlay', props: {}, startsEmpty: true }],

  connect(host) {
    const coreApi = host.api('coreapi');
    coreApi.on('cartTotalPrice', v.number(), (badgeTotal) =>
      host.shown.update((state) => ({ ...state, badgeTotal })),
    );

    const setOverlay = (overlay: boolean) => host.shown.update((state) => ({ ...state, overlay }));
    const navigationApi = host.api('navigationapi');
    navigationApi.handle('navigate', v.object({ path: maybeString }), ({ path }) =>
      path === dialogRoot ? setOverlay(true) : host.openLink(path),
    );
    navigationApi.handle('back', v.unknown(), () => setOverlay(false));
  },
};
