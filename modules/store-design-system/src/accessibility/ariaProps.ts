import type { AccessibilityActionEvent, AccessibilityProps } from 'react-native';

const activation = { nativeEvent: { actionName: 'activate' } } as AccessibilityActionEvent;

/**
 * What a view takes for the given accessibility properties. Phones take them as they are, but have
 * two names for some; the browser needs ARIA attributes.
 */
export const ariaProps = (props: AccessibilityProps): AccessibilityProps => {
  const { accessibilityActions, accessibilityElementsHidden, onAccessibilityAction } = props;
  const isActivatable = accessibilityActions?.some(({ name }) => name === 'activate');
  if (!accessibilityElementsHidden && !isActivatable) return props;
  return {
    ...props,
    ...(accessibilityElementsHidden && { importantForAccessibility: 'no-hide-descendants' }),
    // Android takes a double tap for this action by itself.
    ...(isActivatable && { onAccessibilityTap: () => onAccessibilityAction?.(activation) }),
  };
};
