import { useMemo } from 'react';

/**
 * The places of a reading order, first to last. Spread one onto each `AccessibilityOrderItem`
 * within an `AccessibilityOrderView`, wherever on the screen the item stands.
 */
export const useAccessibilityFocusOrder = (count: number): { refs: { index: number }[] } =>
  useMemo(() => ({ refs: Array.from({ length: count }, (_, index) => ({ index })) }), [count]);
