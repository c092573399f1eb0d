/** For each element, the number of open regions that made it inert. */
const inertCounts = new WeakMap<Element, number>();

const changeInertCount = (element: Element, change: 1 | -1) => {
  const count = (inertCounts.get(element) ?? 0) + change;
  inertCounts.set(element, count);
  element.toggleAttribute('inert', count > 0);
};

/** Only preceding elements: later ones, such as the host's toasts, are on top and stay usable. */
const getElementsBehind = (region: Element): Element[] => {
  const parent = region.parentElement;
  if (!parent || region === document.body) return [];
  const siblings = [...parent.children];
  return [...siblings.slice(0, siblings.indexOf(region)), ...getElementsBehind(parent)];
};

/**
 * Live regions must keep announcing. Hidden elements are skipped because they may be another tab,
 * which the user can switch to while the region stays open.
 */
const shouldBeInert = (element: Element): boolean =>
  !element.hasAttribute('aria-live') && getComputedStyle(element).visibility !== 'hidden';

let openRegions = 0;
/** The elements that were focused when each region opened. Cleared when the last one closes. */
let origins: (Element | null)[] = [];

/**
 * Focuses the most recent origin that is still in the DOM: a menu may have closed while the dialog
 * that it opened stayed.
 */
const restoreFocus = () => {
  if (document.activeElement === document.body) {
    const origin = origins.findLast((element) => element?.isConnected);
    if (origin instanceof HTMLElement) origin.focus({ preventScroll: true });
  }
  if (openRegions === 0) origins = [];
};

/** Moves the focus into `region` and makes everything behind it inert. Returns the cleanup. */
export const trapFocus = (region: HTMLElement, focused = document.activeElement): (() => void) => {
  openRegions += 1;
  origins.push(focused);
  if (!region.contains(document.activeElement)) {
    region.tabIndex = -1;
    region.style.outline = 'none';
    region.focus({ preventScroll: true });
  }
  const behind = getElementsBehind(region).filter(shouldBeInert);
  for (const element of behind) changeInertCount(element, 1);

  return () => {
    openRegions -= 1;
    for (const element of behind) changeInertCount(element, -1);
    // Deferred: a nested region that unmounts in the same commit may still keep the origin inert.
    queueMicrotask(restoreFocus);
  };
};
