/*
 * Ref callbacks for accessibility problems that exist only in the DOM and depend on what a view
 * ends up containing. They change attributes directly, to avoid re-renders in long lists.
 */

export type DomFix = ((view: unknown) => void) | undefined;

/** Web only: for a control that may be nested in a `Touchable`. */
export const nestedControlRef: DomFix = undefined;

/** Web only: for a `<div data-button>`. Makes it a button, which may be nested in another. */
export const buttonRoleRef: DomFix = undefined;

/** Web only: for a scroll view that may contain nothing focusable. */
export const keyboardScrollRef: DomFix = undefined;

/** For a view that a pan gesture moves. Phones cancel the press by themselves. */
export const draggableRef: DomFix = undefined;
