import { use, useEffect, useState } from 'react';
import { usePageContext } from '../context';
import type { PresentationalComponent } from '../document';
import { MountedIdsContext } from '../flow';
import { useOnMount, useOnPageFocus } from '../hooks';

/** Key it by the component's id, so that a recycled cell starts over for its next component. */
export const LifecycleActions = ({ component }: { component: PresentationalComponent }) => {
  const { id, onMount, onPageFocus } = component;
  const pageContext = usePageContext();
  const contexts = pageContext.parentAnalyticsContexts.current;

  const mountedIds = use(MountedIdsContext);
  const [isFirstMount] = useState(() => !mountedIds?.has(id));
  useEffect(() => {
    mountedIds?.add(id);
  }, [id, mountedIds]);

  useOnMount(isFirstMount ? onMount : undefined, pageContext, contexts);
  useOnPageFocus(onPageFocus, pageContext, contexts);
  return null;
};
