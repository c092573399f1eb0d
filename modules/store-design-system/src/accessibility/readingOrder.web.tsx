import { View, type ViewProps } from 'react-native';

/** Browsers read in the order of the page. The phones' library throws there as soon as it loads. */
export const AccessibilityOrderView = View;
export const AccessibilityOrderItem = ({
  index: _index,
  ...props
}: ViewProps & { index: number }) => <View {...props} />;
