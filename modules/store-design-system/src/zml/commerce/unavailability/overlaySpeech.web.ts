import type { AccessibilityProps } from 'react-native';

/** In the browser the overlay's own link and button are the way to the alternatives. */
export const overlaySpeech: AccessibilityProps = {};
