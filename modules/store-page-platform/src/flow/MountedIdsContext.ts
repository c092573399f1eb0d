import { createContext, useEffect, useState } from 'react';
import { type FlowItem, getInnermostComponent } from './FlowItem';

/**
 * The components of the nearest flow whose `onMount` action has run. A list unmounts what scrolls
 * out of sight, and scrolling back must not run the action again.
 */
export const MountedIdsContext = createContext<Set<string> | undefined>(undefined);

/** A component that leaves the flow is forgotten: when it returns, it mounts anew. */
export const useMountedIds = (items: readonly FlowItem[]): Set<string> => {
  const [mountedIds] = useState(() => new Set<string>());
  useEffect(() => {
    if (mountedIds.size === 0) return;
    const present = new Set(items.map((item) => getInnermostComponent(item).id));
    for (const id of mountedIds) if (!present.has(id)) mountedIds.delete(id);
  }, [items, mountedIds]);
  return mountedIds;
};
