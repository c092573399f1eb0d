import { View, type ViewProps } from 'react-native';

/** Browsers read in DOM order, and react-native-a11y-order throws at import on web. */
export const AccessibilityOrderView = View;
export const AccessibilityOrderItem = ({
  index: _index,
  ...props
}: ViewProps & { index: number }) => <View {...props} />;
