import { type KeyboardEvent, useMemo } from 'react';
import type { AccessibilityProps, TextStyle } from 'react-native';
import { ariaProps } from '../accessibility';
import { BaseText } from '../theme';
import type * as Native from './inputProps';

/** For checkboxes, switches and radios: react-native-web handles Space only for buttons. */
export const pressOnSpace = (onPress?: () => void): object => ({
  onKeyDownCapture(event: KeyboardEvent) {
    if (event.key !== ' ') return;
    // Prevent the page from scrolling.
    event.preventDefault();
    if (!event.repeat) onPress?.();
  },
});

/** The radio button is a tab stop on web, so it needs its own role and state. */
export const radioA11yProps = (status: string, onPress: () => void): object => ({
  accessibilityRole: 'radio',
  accessibilityState: { busy: status === 'loading', checked: status === 'checked' },
  ...pressOnSpace(onPress),
});

const liveRegion = { accessibilityLiveRegion: 'polite' } as const;

export const useLiveRegion: typeof Native.useLiveRegion = () => liveRegion;

/** Marks the input as invalid and links its error messages to it. */
export const textInputA11yProps: typeof Native.textInputA11yProps = (
  a11yProps,
  isInvalid,
  messagesId,
) => {
  const props: AccessibilityProps & { 'aria-describedby'?: string } = ariaProps(a11yProps);
  const descriptions = [props['aria-describedby'], messagesId].filter(Boolean);
  return {
    ...props,
    'aria-describedby': descriptions.length > 0 ? descriptions.join(' ') : undefined,
    'aria-invalid': isInvalid,
  };
};

/** Paper renders the label twice, and the input already has it as its name: hide both copies. */
export const useFieldLabel: typeof Native.useFieldLabel = (label) =>
  // A new element would restart Paper's placeholder animation.
  useMemo(() => (label ? <BaseText aria-hidden>{label}</BaseText> : undefined), [label]);

/** On web the focused input is what gets announced, so the props move from the container to it. */
export const codeInputA11yProps: typeof Native.codeInputA11yProps = (a11yProps) => ({
  container: Object.fromEntries(Object.keys(a11yProps).map((name) => [name, undefined])),
  cell: { 'aria-hidden': true, tabIndex: -1 },
  field: ariaProps(a11yProps),
});

/**
 * Keeps the focus ring. The padding leaves no room for the text, since a selection would reveal it.
 * The indent keeps the text to the left of every tap, which then puts the caret after the last digit.
 */
export const invisibleInputStyle = {
  backgroundColor: 'transparent',
  borderRadius: 4,
  outlineOffset: 4,
  paddingRight: '100%',
  textIndent: -100,
} as TextStyle;
