import { BackButton, CloseButton } from 'lumtor-store-design-system';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { PresentationMode } from '../context';

interface NavigationButtonProps {
  presentationMode?: PresentationMode;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

export const NavigationButton = ({ onPress, presentationMode, style }: NavigationButtonProps) => {
  const Button = presentationMode === 'NAVIGATION_STACK' ? BackButton : CloseButton;
  return <Button onPress={onPress} style={[styles.button, style]} />;
};

const styles = StyleSheet.create({ button: { marginBottom: 0, marginLeft: 0 } });
