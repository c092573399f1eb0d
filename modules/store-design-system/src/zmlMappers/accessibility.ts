import type { ZMLAccessibility, ZMLAction } from 'lumtor-store-core';
import type { AccessibilityActionEvent, AccessibilityProps, AccessibilityRole } from 'react-native';

const roles: ReadonlySet<string> = new Set<AccessibilityRole>([
  'adjustable',
  'alert',
  'button',
  'checkbox',
  'combobox',
  'header',
  'image',
  'imagebutton',
  'keyboardkey',
  'link',
  'list',
  'menu',
  'menubar',
  'menuitem',
  'none',
  'progressbar',
  'radio',
  'radiogroup',
  'scrollbar',
  'search',
  'spinbutton',
  'summary',
  'switch',
  'tab',
  'tablist',
  'text',
  'timer',
  'togglebutton',
  'toolbar',
]);

/** Drops unknown roles, on which React Native crashes on Android. */
export const accessibilityRoleFromZML = (
  role: string | undefined,
): AccessibilityRole | undefined =>
  role !== undefined && roles.has(role) ? (role as AccessibilityRole) : undefined;

// Shared, so that views without actions get stable props.
const noActions: NonNullable<AccessibilityProps['accessibilityActions']> = [];
const noop = () => {};

export const accessibilityPropsFromZML = (
  model: ZMLAccessibility,
  isScreenReaderEnabled = true,
  onAction?: (action: ZMLAction) => void,
): AccessibilityProps => {
  const actions = Array.isArray(model.accessibilityActions) ? model.accessibilityActions : [];
  const hasActions = actions.length > 0;
  return {
    accessibilityActions: hasActions
      ? // Android crashes on an action without a name or with a null label.
        actions.flatMap(({ name, label }) => (name ? [{ name, label: label ?? undefined }] : []))
      : noActions,
    accessibilityElementsHidden: model.hideFromAccessibility,
    accessibilityHint: model.accessibilityHint,
    accessibilityLabel: model.accessibilityLabel,
    accessibilityRole: accessibilityRoleFromZML(model.accessibilityRole),
    accessible: isScreenReaderEnabled ? model.accessible : false,
    onAccessibilityAction: hasActions
      ? ({ nativeEvent }: AccessibilityActionEvent) => {
          const performed = actions.find(({ name }) => name === nativeEvent.actionName);
          if (performed?.onAction) onAction?.(performed.onAction);
        }
      : noop,
  };
};
