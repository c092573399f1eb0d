const handlers: (() => boolean)[] = [];

const handleKey = (event: KeyboardEvent) => {
  // While a word is being composed, Escape only drops it.
  if (event.key !== 'Escape' || event.isComposing) return;
  // As on phones: what came last is asked first, until one consumes the press.
  if ([...handlers].reverse().some((handler) => handler())) event.preventDefault();
};

/** The browser's own back button leaves the page; Escape is what closes things there. */
export const listenToBackPresses = (handler: () => boolean): (() => void) => {
  // On the way down, since text fields keep their keys to themselves.
  if (handlers.length === 0) document.addEventListener('keydown', handleKey, true);
  handlers.push(handler);
  return () => {
    handlers.splice(handlers.lastIndexOf(handler), 1);
    if (handlers.length === 0) document.removeEventListener('keydown', handleKey, true);
  };
};
