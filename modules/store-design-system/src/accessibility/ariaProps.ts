import type { AccessibilityActionEvent, AccessibilityProps } from 'react-native';

const activateEvent = { nativeEvent: { actionName: 'activate' } } as AccessibilityActionEvent;

/**
 * Adapts accessibility props to the platform. On phones it adds the Android and iOS counterparts of
 * platform-specific props; the web twin converts them to ARIA attributes.
 */
export const ariaProps = (props: AccessibilityProps): AccessibilityProps => {
  const { accessibilityActions, accessibilityElementsHidden, onAccessibilityAction } = props;
  const isActivatable = accessibilityActions?.some(({ name }) => name === 'activate');
  if (!accessibilityElementsHidden && !isActivatable) return props;
  return {
    ...props,
    ...(accessibilityElementsHidden && { importantForAccessibility: 'no-hide-descendants' }),
    // iOS only. Android maps a double tap to the "activate" action by itself.
    ...(isActivatable && { onAccessibilityTap: () => onAccessibilityAction?.(activateEvent) }),
  };
};
