/*
 * Gives the `react-native-a11y-order` components the names used on both platforms.
 */
import { A11y } from 'react-native-a11y-order';

export const AccessibilityOrderView = A11y.Order;
export const AccessibilityOrderItem = A11y.Index;
