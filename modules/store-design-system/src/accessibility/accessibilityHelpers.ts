import { useMemo } from 'react';
import { type AccessibilityProps, Platform } from 'react-native';
import { screenReader } from './screenReader';

/** The accessibility props that design system components forward to their view. */
export type A11yProps = Pick<
  AccessibilityProps,
  | 'accessibilityActions'
  | 'accessibilityElementsHidden'
  | 'accessibilityHint'
  | 'accessibilityLabel'
  | 'accessibilityRole'
  | 'accessible'
  | 'onAccessibilityAction'
>;

const accessibilityProp =
  /^(accessib|aria-|onAccessibility|onMagicTap$|role$|importantForAccessibility$)/;

/** Picks the accessibility props out of `props`, to spread onto an inner view. */
export const getAccessibilityProps = (props: object): AccessibilityProps =>
  Object.fromEntries(Object.entries(props).filter(([name]) => accessibilityProp.test(name)));

/** Commas make the screen reader pause between the parts. */
export const buildAccessibilityLabel = (parts: readonly (string | null | undefined)[]): string =>
  parts.filter(Boolean).join(', ');

/**
 * By default the announcement is queued behind current speech, such as a newly focused view's
 * label. Pass `queue = false` to interrupt it.
 */
export const accessibilityAnnouncement = (message: string, queue = true): void =>
  screenReader.announce(message, queue);

let hasAnnouncedError = false;

/**
 * Announces only the first of the errors that a form shows at once. `useLiveRegion` calls this when
 * an error appears; forms call it for an error that is still there after the next submit.
 */
export const announceError = (message: string | undefined): void => {
  if (!message || hasAnnouncedError) return;
  hasAnnouncedError = true;
  setTimeout(() => {
    hasAnnouncedError = false;
  });
  accessibilityAnnouncement(message);
};

/**
 * Props for a custom screen reader order, first to last. Spread one onto each
 * `AccessibilityOrderItem` inside an `AccessibilityOrderView`.
 */
export const useAccessibilityFocusOrder = (count: number): { refs: { index: number }[] } =>
  useMemo(() => ({ refs: Array.from({ length: count }, (_, index) => ({ index })) }), [count]);

/**
 * Takes a subtree out of the tab order on web, which `aria-hidden` does not. It also stops the
 * subtree from receiving clicks there. No effect on phones.
 */
export const inertProps = (isInert: boolean): object =>
  Platform.OS === 'web' && isInert ? { inert: true } : {};
