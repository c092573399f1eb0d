export type StepperState = 'expanded' | 'collapsedLeft' | 'collapsedRight' | 'hidden';

/** A product that cannot be had can only leave the cart: a lone minus, at the left edge. */
export const determineStepperState = (
  count: number,
  isUnavailable: boolean,
  showCollapsed = false,
  showCollapsedRemoveButton = false,
): StepperState => {
  if (isUnavailable) return showCollapsedRemoveButton && count > 0 ? 'collapsedLeft' : 'hidden';
  if (count > 0) return 'expanded';
  return showCollapsed ? 'collapsedRight' : 'hidden';
};
