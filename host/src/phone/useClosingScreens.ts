import { useEffect, useState } from 'react';
import type { Screen } from '../navigation';

/**
 * In milliseconds. docs/embedding.md asks for 400. Browsers look for what a tap hits when the finger
 * lifts, which is later.
 */
export const closingTime = 500;

const nameOf = (screen: Screen) => (screen.kind === 'root' ? screen.name : undefined);

/** The transparent screens that have just closed, and whose sheets still slide away. */
export const useClosingScreens = (screens: readonly Screen[], generation: number) => {
  const [state, setState] = useState({ closing: [] as readonly Screen[], generation, screens });

  let { closing } = state;
  if (state.screens !== screens || state.generation !== generation) {
    // A checkout that starts again, for example, replaces the old one at once.
    const opened = screens.filter((screen) => !state.screens.includes(screen));
    const isReplaced = (sheet: Screen) => opened.some((screen) => nameOf(screen) === nameOf(sheet));
    const sheets = [...closing, ...state.screens.filter(({ transparent }) => transparent)];
    closing =
      state.generation === generation
        ? sheets.filter((sheet) => !screens.includes(sheet) && !isReplaced(sheet))
        : [];
    setState({ closing, generation, screens });
  }

  const isClosing = closing.length > 0;
  useEffect(() => {
    if (!isClosing) return;
    const timer = setTimeout(
      () => setState((current) => ({ ...current, closing: [] })),
      closingTime,
    );
    return () => clearTimeout(timer);
  }, [isClosing]);
  return closing;
};
