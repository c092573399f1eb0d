import { type ReactElement, useEffect } from 'react';
import type { AccessibilityProps, TextStyle, ViewProps } from 'react-native';
import { announceError } from '../accessibility';

/** Not needed on phones, where a hardware keyboard activates any focused view. */
export const pressOnSpace = (_onPress?: () => void): object => ({});

/** On phones the row around the radio button is the accessibility element. */
export const radioA11yProps = (_status: string, _onPress: () => void): object => ({
  accessibilityLabel: undefined,
  accessibilityRole: 'none',
  accessible: false,
  focusable: false,
});

/**
 * Makes screen readers read `message` when it appears or changes. Spread the result onto its view.
 * Phones announce the message instead, since iOS has no live regions.
 */
export const useLiveRegion = (message: string | undefined): ViewProps => {
  useEffect(() => announceError(message), [message]);
  return {};
};

/** Phones need no extra props: error messages are announced. */
export const textInputA11yProps = (
  a11yProps: AccessibilityProps,
  _isInvalid: boolean,
  _messagesId?: string,
): object => a11yProps;

export const useFieldLabel = (label?: string): string | ReactElement | undefined => label;

interface CodeInputA11yProps {
  container: AccessibilityProps;
  cell: object;
  field: AccessibilityProps;
}

/** On phones the container is a single accessibility element that reads out the digits. */
export const codeInputA11yProps = (
  a11yProps: AccessibilityProps,
  code: string,
  focus: () => void,
): CodeInputA11yProps => ({
  container: {
    accessible: true,
    accessibilityActions: [{ name: 'activate' }],
    accessibilityValue: { text: [...code].join(' ') },
    onAccessibilityAction: focus,
    ...a11yProps,
  },
  cell: {},
  field: {},
});

/** Not fully transparent: iOS does not hit-test views with an opacity of 0.01 or less. */
export const invisibleInputStyle: TextStyle = { opacity: 0.02 };
