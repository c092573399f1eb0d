import { PreservedStatesContext } from 'lumtor-store-design-system';
import { createContext, use, useEffect, useRef, useState } from 'react';
import { getComponentIds } from '../data';
import { type FlowItem, getInnermostComponent } from './FlowItem';

/**
 * The components of the nearest flow whose `onMount` action has run. A list unmounts what scrolls
 * out of sight, and scrolling back must not run the action again.
 */
export const MountedIdsContext = createContext<Set<string> | undefined>(undefined);

/**
 * A component that is hidden or leaves the flow is forgotten, with what its controls have kept: when
 * it returns, it mounts anew.
 */
export const useMountedIds = (items: readonly FlowItem[]): Set<string> => {
  const [mountedIds] = useState(() => new Set<string>());
  const controlStates = use(PreservedStatesContext);
  const lastItems = useRef(items);
  useEffect(() => {
    if (lastItems.current === items) return;
    const present = new Set(items.map((item) => getInnermostComponent(item).id));
    for (const component of lastItems.current.map(getInnermostComponent)) {
      if (present.has(component.id)) continue;
      mountedIds.delete(component.id);
      for (const id of getComponentIds(component)) controlStates?.forget(id);
    }
    lastItems.current = items;
  }, [controlStates, items, mountedIds]);
  return mountedIds;
};
