import type { AccessibilityRole } from 'react-native';

/** Phones read the label as it stands. */
export const priceRole: AccessibilityRole | undefined = undefined;
