import { useEffect, useRef } from 'react';
import type { Host } from '../host';
import { focusedViewId } from '../navigation';

/** The entry with which the customer came has no state. */
const depthOf = (state: { openScreens?: number } | null) => state?.openScreens ?? -1;

/** True if a mini-app handled the press, for example by going back one step in a flow. */
const offerToMiniApps = () =>
  !document.dispatchEvent(new Event('hardwareBackPress', { cancelable: true }));

/**
 * Makes the browser's back button act like Android's: the mini-app in front may handle it, else it
 * closes the top screen, and it leaves the app only from the tabs. The history has at least one
 * entry for the tabs and one per open screen; when a screen closes in another way, the next one
 * reuses its entry.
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

      const shown = host.shown.get();
      // The mini-apps do not know that a page of the host's covers them.
      if (shown.screens.at(-1)?.kind !== 'page' && offerToMiniApps()) {
        depth.current += 1;
        history.pushState({ openScreens: depth.current }, '');
      } else if (openScreens === 0) {
        history.back();
      } else {
        host.closeView(focusedViewId(shown));
      }
    };
    window.addEventListener('popstate', onPopState);
    return () => window.removeEventListener('popstate', onPopState);
  }, [host, openScreens]);
};
