/*
 * Translates React Native accessibility props into ARIA attributes for the browser. `ariaProps`
 * runs each prop through its entry in `converters`, or copies it unchanged if it has none, and
 * then adjusts selected buttons. Hints also need an element in the page, which `getHintId` creates
 * on first use and shares through `hintIds`.
 */
import type { AccessibilityProps, AccessibilityState, AccessibilityValue } from 'react-native';

/**
 * Entries are never removed, so the size only grows and numbering from it gives unique ids: the
 * first hint gets `accessibility-hint-1`, the second `accessibility-hint-2`.
 */
const hintIds = new Map<string, string>();

/** `aria-describedby` takes element ids, so each distinct hint gets one shared hidden element. */
const getHintId = (hint: string): string => {
  let id = hintIds.get(hint);
  if (!id) {
    id = `accessibility-hint-${hintIds.size + 1}`;
    const description = document.createElement('div');
    description.id = id;
    // A hidden element can still supply the text of a description that refers to it by id.
    description.hidden = true;
    description.textContent = hint;
    document.body.append(description);
    hintIds.set(hint, id);
  }
  return id;
};

/**
 * `Object.assign` skips an undefined source, so a prop with this converter simply disappears.
 */
const omit = () => undefined;

/** Converters for the props that react-native-web does not support. */
const converters: Record<string, (value: never) => object | undefined> = {
  accessibilityActions: omit,
  // False becomes undefined, so that no attribute is set for a visible view.
  accessibilityElementsHidden: (isHidden: boolean) => ({ 'aria-hidden': isHidden || undefined }),
  accessibilityHint: (hint: string) => ({ 'aria-describedby': hint ? getHintId(hint) : undefined }),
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
  accessible: omit,
  importantForAccessibility: (importance: string) => ({
    'aria-hidden': importance === 'no-hide-descendants' || undefined,
  }),
  onAccessibilityAction: omit,
};

export const ariaProps = (props: AccessibilityProps): AccessibilityProps => {
  const aria: Record<string, unknown> = {};
  for (const [name, value] of Object.entries(props)) {
    // Converters destructure their value, which would throw on null or undefined.
    if (value === undefined || value === null) continue;
    const convert = converters[name];
    if (convert) Object.assign(aria, convert(value as never));
    else aria[name] = value;
  }
  // ARIA has no selected state for buttons.
  if (aria.accessibilityRole === 'button' && aria['aria-selected'] !== undefined) {
    // A button with `accessibilityState: { selected: true }` ends up with `aria-pressed` true and
    // no `aria-selected`.
    return {
      ...aria,
      'aria-pressed': aria['aria-selected'],
      'aria-selected': undefined,
    } as AccessibilityProps;
  }
  return aria;
};
