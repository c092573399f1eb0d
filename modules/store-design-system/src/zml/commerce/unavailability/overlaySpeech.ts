import type { AccessibilityProps } from 'react-native';
import { ariaProps } from '../../../accessibility';

/** On phones the tile speaks for itself, and offers the alternatives as its action. */
export const overlaySpeech: AccessibilityProps = ariaProps({
  accessibilityElementsHidden: true,
  accessible: true,
});
