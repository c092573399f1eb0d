import type { AccessibilityRole } from 'react-native';

/** Without a role the browser presents no control, and the space bar doesn't press it. */
export const touchableRole: AccessibilityRole | undefined = 'button';
