import type { AccessibilityProps } from 'react-native';

/** Phones take the properties as they are; for the browser they become ARIA attributes. */
export const ariaProps = (props: AccessibilityProps): AccessibilityProps => props;
