/*
 * Binds a page to its host for one view id: dismiss and scroll callbacks emit that id along with
 * the event.
 */
import { ShoppingApi, ShoppingBridge } from 'lumtor-store-basket';
import { useMemo, useState } from 'react';
import type { ScrollDirection } from '../context';
import { useZMLActions } from '../hooks';
import type { LumtorPageAppProps } from './types';

/** The props that connect a `LumtorPageApp` to the host, over the shopping bridge. */
export const useShoppingHost = (viewId: string) => {
  // The lazy initializer keeps one bridge for the component's lifetime. Built in the render body,
  // a new bridge would reach `useZMLActions` on each render.
  const [bridge] = useState(() => new ShoppingBridge());
  const zmlActionDependencies = useZMLActions(bridge);
  return useMemo(() => {
    const events = ShoppingApi.events();
    return {
      onPageDismiss: () => events.emitOnPageDismiss(viewId),
      onScrollDirectionChange: (direction: ScrollDirection) =>
        events.emitOnPageScrollDirectionChange(viewId, direction),
      usePageIsFocusedDependencies: events,
      viewId,
      zmlActionDependencies,
    } satisfies Partial<LumtorPageAppProps>;
  }, [viewId, zmlActionDependencies]);
};
