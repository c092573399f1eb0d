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
 * Announcements are to be heard at any time. What is hidden is out of reach already, and may be
 * another tab, to which the customer goes while the region stays open in this one.
 */
const isInReach = (element: Element): boolean =>
  !element.hasAttribute('aria-live') && getComputedStyle(element).visibility !== 'hidden';

let openRegions = 0;
/** What had the focus before a region took it, as long as any region is open. */
let origins: (Element | null)[] = [];

/**
 * The origin of a region may be gone: a menu closes while the dialog that it opened stays. The
 * focus then goes to where the menu had it from.
 */
const restoreFocus = () => {
  if (document.activeElement === document.body) {
    const origin = origins.findLast((element) => element?.isConnected);
    if (origin instanceof HTMLElement) origin.focus({ preventScroll: true });
  }
  if (openRegions === 0) origins = [];
};

/**
 * Moves the focus into a region of the page, and puts everything below it out of reach. Gives
 * back what undoes both.
 */
export const isolate = (region: HTMLElement, focused = document.activeElement): (() => void) => {
  openRegions += 1;
  origins.push(focused);
  if (!region.contains(document.activeElement)) {
    region.tabIndex = -1;
    region.style.outline = 'none';
    region.focus({ preventScroll: true });
  }
  const below = whatLiesBelow(region).filter(isInReach);
  for (const element of below) wish(element, 1);

  return () => {
    openRegions -= 1;
    for (const element of below) wish(element, -1);
    // A region within this one, which goes too, may still hold the origin out of reach.
    queueMicrotask(restoreFocus);
  };
};
