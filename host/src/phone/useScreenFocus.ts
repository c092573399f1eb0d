import { useEffect, useLayoutEffect, useRef } from 'react';

const findLayer = (viewId: string) =>
  document.querySelector<HTMLElement>(`[data-layer="${CSS.escape(viewId)}"]`);

/**
 * Moves the focus to the screen that comes to the front: to where it was when another covered it, or
 * else to the screen itself. Covered screens are inert, so without this it would be lost.
 */
export const useScreenFocus = (viewId: string, isWaiting = false) => {
  const covered = useRef(new Map<string, Element | null>());

  // A layout effect, since a covered screen is about to lose the focus.
  useLayoutEffect(() => {
    if (isWaiting) return;
    return () => {
      covered.current.set(viewId, document.activeElement);
    };
  }, [isWaiting, viewId]);

  useEffect(() => {
    if (isWaiting) return;
    const moveFocus = () => {
      const layer = findLayer(viewId);
      const origin = covered.current.get(viewId);
      for (const id of covered.current.keys()) if (!findLayer(id)) covered.current.delete(id);
      if (!layer || layer.contains(document.activeElement)) return;
      const target = origin instanceof HTMLElement && layer.contains(origin) ? origin : layer;
      target.focus({ preventScroll: true });
    };
    // Deferred: a sheet focuses itself when it opens, and covers the screen until it has unmounted.
    const timer = setTimeout(moveFocus);
    return () => clearTimeout(timer);
  }, [isWaiting, viewId]);
};
