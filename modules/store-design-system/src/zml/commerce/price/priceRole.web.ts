import type { AccessibilityRole } from 'react-native';

/** Without a role the browser would ignore the label, and read three texts one by one. */
export const priceRole: AccessibilityRole | undefined = 'image';
