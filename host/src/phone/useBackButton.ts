import { useEffect, useRef } from 'react';
import type { Host } from '../host';
import { focusedViewId } from '../navigation';

const depthOf = (state: { openScreens?: number } | null) => state?.openScreens ?? 0;

/** On the web, mini-apps take the Escape key for the back button. True if one handled it. */
const offerToMiniApps = () =>
  !document.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', cancelable: true }));

/**
 * Makes the browser's back button act like Android's: it closes the top screen, and leaves the app
 * only from the tabs. The history has at least one entry per open screen; when a screen closes in
 * another way, the next one reuses its entry.
 */
export const useBackButton = (host: Host, openScreens: number) => {
  const depth = useRef(depthOf(history.state));

  useEffect(() => {
    while (depth.current < openScreens) {
      depth.current += 1;
      history.pushState({ openScreens: depth.current }, '');
    }
  }, [openScreens]);

  useEffect(() => {
    const onPopState = ({ state }: PopStateEvent) => {
      const isBack = depthOf(state) < depth.current;
      depth.current = depthOf(state);
      if (!isBack) return;
      if (openScreens === 0) return history.back();

      const shown = host.shown.get();
      // A sheet closes itself, or refuses to, as the checkout does during a payment.
      if (shown.screens.at(-1)?.transparent && offerToMiniApps()) {
        depth.current += 1;
        history.pushState({ openScreens: depth.current }, '');
      } else {
        host.closeView(focusedViewId(shown));
      }
    };
    window.addEventListener('popstate', onPopState);
    return () => window.removeEventListener('popstate', onPopState);
  }, [host, openScreens]);
};
