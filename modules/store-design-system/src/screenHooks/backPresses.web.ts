const handlers: (() => boolean)[] = [];

const handleKey = (event: KeyboardEvent) => {
  if (event.key !== 'Escape' || event.defaultPrevented) return;
  // As on phones: what came last is asked first, until one consumes the press.
  if ([...handlers].reverse().some((handler) => handler())) event.preventDefault();
};

/** The browser's own back button leaves the page; Escape is what closes things there. */
export const listenToBackPresses = (handler: () => boolean): (() => void) => {
  if (handlers.length === 0) document.addEventListener('keydown', handleKey);
  handlers.push(handler);
  return () => {
    handlers.splice(handlers.lastIndexOf(handler), 1);
    if (handlers.length === 0) document.removeEventListener('keydown', handleKey);
  };
};
