/** How many regions want an element to be out of reach. */
const wishes = new WeakMap<Element, number>();

const wish = (element: Element, change: 1 | -1) => {
  const count = (wishes.get(element) ?? 0) + change;
  wishes.set(element, count);
  element.toggleAttribute('inert', count > 0);
};

/** What comes later in a page lies above, such as a message of the host, and stays in reach. */
const whatLiesBelow = (region: Element): Element[] => {
  const parent = region.parentElement;
  if (!parent || region === document.body) return [];
  const siblings = [...parent.children];
  return [...siblings.slice(0, siblings.indexOf(region)), ...whatLiesBelow(parent)];
};

/**
 * Moves the focus into a region of the page, and puts everything below it out of reach. Gives
 * back what undoes both.
 */
export const isolate = (region: HTMLElement, focused = document.activeElement): (() => void) => {
  if (!region.contains(document.activeElement)) {
    region.tabIndex = -1;
    region.style.outline = 'none';
    region.focus({ preventScroll: true });
  }
  // Announcements are to be heard at any time.
  const below = whatLiesBelow(region).filter((element) => !element.hasAttribute('aria-live'));
  for (const element of below) wish(element, 1);

  return () => {
    for (const element of below) wish(element, -1);
    // A region within this one, which goes too, may still hold the element out of reach.
    queueMicrotask(() => {
      const isFocusLost = document.activeElement === document.body;
      if (isFocusLost && focused instanceof HTMLElement) focused.focus({ preventScroll: true });
    });
  };
};
