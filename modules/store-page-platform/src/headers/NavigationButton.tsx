import { BackButton, CloseButton } from 'lumtor-store-design-system';
import { type AccessibilityProps, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { PresentationMode } from '../context';

interface NavigationButtonProps extends AccessibilityProps {
  presentationMode?: PresentationMode;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

export const NavigationButton = ({ presentationMode, style, ...props }: NavigationButtonProps) => {
  const Button = presentationMode === 'NAVIGATION_STACK' ? BackButton : CloseButton;
  return <Button {...props} style={[styles.button, style]} />;
};

const styles = StyleSheet.create({ button: { marginBottom: 0, marginLeft: 0 } });
