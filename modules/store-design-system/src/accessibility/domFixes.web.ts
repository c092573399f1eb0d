import type { DomFix } from './domFixes';

/** A child's ref runs before its parent's, so a button may not have its role yet. */
const BUTTON = '[role="button"], [data-button]:not([role])';

/**
 * Screen readers do not expose the children of a button. A touchable that contains other controls,
 * such as a product tile with a stepper, therefore gets the role "link".
 */
export const nestedControlRef: DomFix = (view) => {
  if (!(view instanceof HTMLElement)) return;
  view.parentElement?.closest(BUTTON)?.setAttribute('role', 'link');
};

export const buttonRoleRef: DomFix = (view) => {
  if (!(view instanceof HTMLElement)) return;
  if (!view.hasAttribute('role')) view.setAttribute('role', 'button');
  nestedControlRef(view);
};

const FOCUSABLE = 'a[href], button:enabled, input:enabled, textarea:enabled, [tabindex="0"]';

/** Makes a scroll view a tab stop while it overflows and has no focusable content. */
export const keyboardScrollRef: DomFix = (view) => {
  if (!(view instanceof HTMLElement) || !view.firstElementChild) return;
  // Garbage-collected together with the elements.
  const observer = new ResizeObserver(() => {
    if (view.scrollHeight > view.clientHeight && !view.querySelector(FOCUSABLE)) view.tabIndex = 0;
    else view.removeAttribute('tabindex');
  });
  observer.observe(view);
  observer.observe(view.firstElementChild);
};

const DRAG_DISTANCE = 5;

/** A mouse drag ends with a click on whatever moved along with the pointer. This swallows it. */
export const draggableRef: DomFix = (view) => {
  if (!(view instanceof HTMLElement)) return;
  let start = { x: 0, y: 0 };
  // Garbage-collected together with the element.
  view.addEventListener(
    'pointerdown',
    ({ clientX, clientY }) => {
      start = { x: clientX, y: clientY };
    },
    { capture: true },
  );
  view.addEventListener(
    'click',
    (event) => {
      const isPointerClick = event.detail > 0;
      const distance = Math.hypot(event.clientX - start.x, event.clientY - start.y);
      if (isPointerClick && distance > DRAG_DISTANCE) event.stopPropagation();
    },
    { capture: true },
  );
};
