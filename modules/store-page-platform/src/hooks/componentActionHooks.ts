import type { ZMLAction } from 'lumtor-store-core';
import { useLatestCallback } from 'lumtor-store-design-system';
import { useEffect, useRef, useState } from 'react';
import { filter, skip } from 'rxjs';
import type { PageContext } from '../context';
import type { AnalyticsContext } from '../document';
import { runAutomatically } from './automaticActions';

/** Runs the action once, when the component mounts. */
export const useOnMount = (
  action: ZMLAction | undefined,
  { onZMLAction }: Pick<PageContext, 'onZMLAction'>,
  contexts: readonly AnalyticsContext[],
): void => {
  const hasMounted = useRef(false);
  useEffect(() => {
    if (hasMounted.current) return;
    hasMounted.current = true;
    if (action) runAutomatically(() => onZMLAction(action, contexts));
  });
};

/** Runs the latest action each time the page returns to the front, if there was one on mount. */
export const useOnPageFocus = (
  action: ZMLAction | undefined,
  { onZMLAction, pageIsFocused }: Pick<PageContext, 'onZMLAction' | 'pageIsFocused'>,
  contexts: readonly AnalyticsContext[],
): void => {
  const [isEnabled] = useState(Boolean(action));
  const run = useLatestCallback(() => action && onZMLAction(action, contexts));

  useEffect(() => {
    if (!isEnabled) return;
    // The stream starts with its current value, which is no return to the front.
    const subscription = pageIsFocused.pipe(skip(1), filter(Boolean)).subscribe(run);
    return () => subscription.unsubscribe();
  }, [isEnabled, pageIsFocused, run]);
};
