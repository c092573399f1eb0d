import type { AccessibilityProps } from 'react-native';

const hintIds = new Map<string, string>();

/** ARIA describes a view by other elements: each hint gets a hidden one, which its views share. */
const idOfHint = (hint: string): string => {
  let id = hintIds.get(hint);
  if (!id) {
    id = `accessibility-hint-${hintIds.size + 1}`;
    const description = document.createElement('div');
    description.id = id;
    description.hidden = true;
    description.textContent = hint;
    document.body.append(description);
    hintIds.set(hint, id);
  }
  return id;
};

/** The browser's views know labels and roles, but neither hints, states nor values. */
export const ariaProps = ({
  accessible: _accessible,
  accessibilityActions: _accessibilityActions,
  accessibilityElementsHidden,
  accessibilityHint,
  accessibilityState: state,
  accessibilityValue: value,
  importantForAccessibility,
  onAccessibilityAction: _onAccessibilityAction,
  ...props
}: AccessibilityProps): AccessibilityProps => {
  const attributes = {
    'aria-busy': state?.busy,
    'aria-checked': state?.checked,
    'aria-describedby': accessibilityHint ? idOfHint(accessibilityHint) : undefined,
    'aria-disabled': state?.disabled,
    'aria-expanded': state?.expanded,
    'aria-hidden':
      accessibilityElementsHidden || importantForAccessibility === 'no-hide-descendants'
        ? true
        : undefined,
    'aria-selected': state?.selected,
    'aria-valuemax': value?.max,
    'aria-valuemin': value?.min,
    'aria-valuenow': value?.now,
    'aria-valuetext': value?.text,
  };
  return { ...attributes, ...props };
};
