import { useEffect, useRef } from 'react';
import { Fields } from '../bridge';
import type { Host } from '../host';
import { viewInFront } from '../screens';

const depthOf = (state: unknown) => new Fields(state).number('openScreens') ?? 0;

/**
 * The browser's back button is the phone's: it closes the screen in front, and leaves the app from
 * the tabs only. So the history has at least one entry for each open screen. A screen that closes
 * in another way leaves its entry to the next one.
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
    const follow = ({ state }: PopStateEvent) => {
      const isBack = depthOf(state) < depth.current;
      depth.current = depthOf(state);
      if (!isBack) return;
      if (openScreens > 0) host.closeView(viewInFront(host.shown.get()));
      else history.back();
    };
    window.addEventListener('popstate', follow);
    return () => window.removeEventListener('popstate', follow);
  }, [host, openScreens]);
};
