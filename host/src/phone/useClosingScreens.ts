import { useEffect, useState } from 'react';
import type { Screen } from '../navigation';

/**
 * In milliseconds. docs/embedding.md asks for 400. Browsers look for what a tap hits when the finger
 * lifts, which is later.
 */
export const closingTime = 500;

const nameOf = (screen: Screen) => (screen.kind === 'root' ? screen.name : undefined);

/**
 * Keeps transparent screens that have closed, below the page that may have replaced them, and adds the
 * ones that have opened.
 */
export const updateMounted = (mounted: readonly Screen[], screens: readonly Screen[]) => {
  const opened = screens.filter((screen) => !mounted.includes(screen));
  // A checkout that starts again, for example, replaces the old one at once.
  const isReplaced = (sheet: Screen) => opened.some((screen) => nameOf(screen) === nameOf(sheet));
  // When a page closes, a sheet that it has hidden must not come back.
  const closedPage = mounted.findLastIndex(
    (screen) => !screen.transparent && !screens.includes(screen),
  );
  const remaining = mounted.filter(
    (screen, index) =>
      screens.includes(screen) || (screen.transparent && index > closedPage && !isReplaced(screen)),
  );
  return [...remaining, ...opened];
};

/**
 * The open screens, and the transparent ones that have just closed and whose sheets still slide away,
 * in the order in which they opened.
 */
export const useClosingScreens = (screens: readonly Screen[], generation: number) => {
  const [state, setState] = useState({ mounted: screens, generation, screens });

  let { mounted } = state;
  if (state.screens !== screens || state.generation !== generation) {
    mounted = state.generation === generation ? updateMounted(mounted, screens) : screens;
    setState({ mounted, generation, screens });
  }

  const isClosing = mounted.length > screens.length;
  useEffect(() => {
    if (!isClosing) return;
    const timer = setTimeout(
      () => setState((current) => ({ ...current, mounted: current.screens })),
      closingTime,
    );
    return () => clearTimeout(timer);
  }, [isClosing]);
  return { mounted, isClosing };
};
