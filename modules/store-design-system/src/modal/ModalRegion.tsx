import { View, type ViewProps } from 'react-native';

/** While it is there, a screen reader finds nothing of what lies around it. */
export const ModalRegion = (props: ViewProps) => <View {...props} accessibilityViewIsModal />;
