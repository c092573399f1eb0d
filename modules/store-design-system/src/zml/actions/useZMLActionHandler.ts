import type { ZMLActionReload } from 'lumtor-store-core';
import { useEffect, useMemo, useRef } from 'react';
import { attemptAction } from './attemptAction';
import { withUniqueOperationId } from './cartActions';
import { createZMLActionHandler } from './createZMLActionHandler';
import type { WatchZMLRequest } from './serverPerformers';
import type { PerformZMLAction, ZMLActionDependencies } from './types';

/**
 * The action handler of a mounted view. It never throws, gives each cart press its own operation
 * id and stops polling on unmount. A changed argument creates a new handler, with empty debounce
 * state.
 */
export const useZMLActionHandler = (
  viewId: string,
  dependencies: ZMLActionDependencies,
  onReload: (action: ZMLActionReload) => void,
  onUrlFailure?: (error: unknown) => void,
  watchRequest?: WatchZMLRequest,
): PerformZMLAction => {
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  return useMemo(() => {
    const handle = createZMLActionHandler(viewId, dependencies, onReload, onUrlFailure, {
      isViewOpen: () => isOpen.current,
      watchRequest,
    });
    return (action, input) => attemptAction(() => handle(withUniqueOperationId(action), input));
  }, [viewId, dependencies, onReload, onUrlFailure, watchRequest]);
};
