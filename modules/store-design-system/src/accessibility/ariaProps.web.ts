import type { AccessibilityProps, AccessibilityState, AccessibilityValue } from 'react-native';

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

const nothing = () => undefined;

/** What the browser's views don't know by the phones' names. */
const attributes: Record<string, (value: never) => object | undefined> = {
  accessibilityActions: nothing,
  accessibilityElementsHidden: (isHidden: boolean) => ({ 'aria-hidden': isHidden || undefined }),
  accessibilityHint: (hint: string) => ({ 'aria-describedby': hint ? idOfHint(hint) : undefined }),
  accessibilityState: ({ busy, checked, disabled, expanded, selected }: AccessibilityState) => ({
    'aria-busy': busy,
    'aria-checked': checked,
    'aria-disabled': disabled,
    'aria-expanded': expanded,
    'aria-selected': selected,
  }),
  accessibilityValue: ({ max, min, now, text }: AccessibilityValue) => ({
    'aria-valuemax': max,
    'aria-valuemin': min,
    'aria-valuenow': now,
    'aria-valuetext': text,
  }),
  accessible: nothing,
  importantForAccessibility: (importance: string) => ({
    'aria-hidden': importance === 'no-hide-descendants' || undefined,
  }),
  onAccessibilityAction: nothing,
};

export const ariaProps = (props: AccessibilityProps): AccessibilityProps => {
  const aria: Record<string, unknown> = {};
  for (const [name, value] of Object.entries(props)) {
    if (value === undefined || value === null) continue;
    const translate = attributes[name];
    if (translate) Object.assign(aria, translate(value as never));
    else aria[name] = value;
  }
  return aria;
};
