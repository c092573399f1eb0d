import { StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import type { ModalProps } from './ModalProps';

/**
 * iOS presents no second modal beside a first one, and a dialog often comes up while the sheet
 * that asked for it still slides away. Layers of the window know no such limit.
 */
export const Modal = ({ children, isVisible, onRequestClose }: ModalProps) =>
  isVisible ? (
    <FullWindowOverlay>
      <View accessibilityViewIsModal onAccessibilityEscape={onRequestClose} style={styles.layer}>
        {children}
      </View>
    </FullWindowOverlay>
  ) : null;

const styles = StyleSheet.create({ layer: { flex: 1 } });
