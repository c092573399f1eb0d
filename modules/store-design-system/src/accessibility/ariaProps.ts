import type { AccessibilityProps } from 'react-native';

/**
 * What a view takes for the given accessibility properties. Phones take them as they are,
 * but Android has a name of its own for hidden ones; the browser needs ARIA attributes.
 */
export const ariaProps = (props: AccessibilityProps): AccessibilityProps =>
  props.accessibilityElementsHidden
    ? { ...props, importantForAccessibility: 'no-hide-descendants' }
    : props;
