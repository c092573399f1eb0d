import type { ZMLAccessibility, ZMLAction } from 'lumtor-store-core';
import type { AccessibilityActionEvent, AccessibilityProps, AccessibilityRole } from 'react-native';

// Shared, so that views without actions see the same properties at each render.
const noActions: NonNullable<AccessibilityProps['accessibilityActions']> = [];
const doNothing = () => {};

export const accessibilityPropsFromZML = (
  model: ZMLAccessibility,
  isScreenReaderEnabled = true,
  onAction?: (action: ZMLAction) => void,
): AccessibilityProps => {
  const actions = model.accessibilityActions ?? [];
  const hasActions = actions.length > 0;
  return {
    accessibilityActions: hasActions
      ? actions.map(({ name, label }) => ({ name, label }))
      : noActions,
    accessibilityElementsHidden: model.hideFromAccessibility,
    accessibilityHint: model.accessibilityHint,
    accessibilityLabel: model.accessibilityLabel,
    accessibilityRole: model.accessibilityRole as AccessibilityRole | undefined,
    accessible: isScreenReaderEnabled ? model.accessible : false,
    onAccessibilityAction: hasActions
      ? ({ nativeEvent }: AccessibilityActionEvent) => {
          const performed = actions.find(({ name }) => name === nativeEvent.actionName);
          if (performed?.onAction) onAction?.(performed.onAction);
        }
      : doNothing,
  };
};
