import { inertProps } from 'lumtor-store-design-system';

/** Takes a view away from touches, screen readers and the keyboard. */
export const hiddenProps = (isHidden: boolean) =>
  isHidden ? ({ 'aria-hidden': true, pointerEvents: 'none', ...inertProps(true) } as const) : {};
