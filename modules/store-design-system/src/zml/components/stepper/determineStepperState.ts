export type StepperState = 'expanded' | 'collapsedLeft' | 'collapsedRight' | 'hidden';

/** An unavailable product can only be removed, with a single minus button on the left. */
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
