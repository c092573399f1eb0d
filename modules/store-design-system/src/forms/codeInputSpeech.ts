import type { AccessibilityProps } from 'react-native';

export interface CodeInputSpeech {
  outer: AccessibilityProps;
  cell: object;
  field: AccessibilityProps;
}

/** The whole input is one element, which hides its parts and reads out the digits. */
export const codeInputSpeech = (
  spoken: AccessibilityProps,
  code: string,
  focus: () => void,
): CodeInputSpeech => ({
  outer: {
    accessible: true,
    accessibilityActions: [{ name: 'activate' }],
    accessibilityValue: { text: [...code].join(' ') },
    onAccessibilityAction: focus,
    ...spoken,
  },
  cell: {},
  field: {},
});
