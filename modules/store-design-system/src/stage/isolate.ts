/** How many regions want an element to be out of reach. */
const wishes = new WeakMap<Element, number>();

const wish = (element: Element, change: 1 | -1) => {
  const count = (wishes.get(element) ?? 0) + change;
  wishes.set(element, count);
  element.toggleAttribute('inert', count > 0);
};

/** Announcements are to be heard at any time. */
const isOutOfReach = (element: Element) => !element.hasAttribute('aria-live');

const surroundings = (region: Element): Element[] => {
  const parent = region.parentElement;
  if (!parent || region === document.body) return [];
  const siblings = [...parent.children].filter((child) => child !== region && isOutOfReach(child));
  return [...siblings, ...surroundings(parent)];
};

/**
 * Moves the focus into a region of the page, and puts everything around it out of reach. Gives
 * back what undoes both.
 */
export const isolate = (region: HTMLElement, focused = document.activeElement): (() => void) => {
  if (!region.contains(document.activeElement)) {
    region.tabIndex = -1;
    region.style.outline = 'none';
    region.focus({ preventScroll: true });
  }
  const outside = surroundings(region);
  for (const element of outside) wish(element, 1);

  return () => {
    for (const element of outside) wish(element, -1);
    // A region within this one, which goes too, may still hold the element out of reach.
    queueMicrotask(() => {
      const isFocusLost = document.activeElement === document.body;
      if (isFocusLost && focused instanceof HTMLElement) focused.focus({ preventScroll: true });
    });
  };
};
