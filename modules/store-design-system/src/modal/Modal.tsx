import type { PropsWithChildren } from 'react';
import { Platform, Modal as PlatformModal, StyleSheet, View, type ViewProps } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { FullWindowOverlay } from 'react-native-screens';
import { useHiddenContent } from './ModalHost';

export interface ModalProps extends PropsWithChildren {
  isVisible: boolean;
  /** Called on Android's back button, iOS's accessibility escape gesture and the Escape key. */
  onRequestClose?: () => void;
}

/**
 * iOS cannot present two sibling modals at once, and a dialog often opens while a sheet is still
 * closing. react-native-screens' `FullWindowOverlay` has no such limit.
 */
const IosModal = ({ children, isVisible, onRequestClose }: ModalProps) =>
  isVisible ? (
    <FullWindowOverlay>
      <View accessibilityViewIsModal onAccessibilityEscape={onRequestClose} style={styles.layer}>
        <SafeAreaProvider>{children}</SafeAreaProvider>
      </View>
    </FullWindowOverlay>
  ) : null;

const AndroidModal = ({ children, isVisible, onRequestClose }: ModalProps) => (
  <PlatformModal
    navigationBarTranslucent
    onRequestClose={onRequestClose}
    statusBarTranslucent
    transparent
    visible={isVisible}
  >
    <SafeAreaProvider>{children}</SafeAreaProvider>
  </PlatformModal>
);

/**
 * Covers the whole window. It has safe-area insets of its own, since the root that opened it may end
 * above the host's tab bar and thus have none.
 */
export const Modal = Platform.OS === 'ios' ? IosModal : AndroidModal;

/** While mounted, hides its siblings and the content of its `ModalHost` from screen readers. */
export const ModalRegion = (props: ViewProps) => {
  useHiddenContent();
  return <View {...props} accessibilityViewIsModal />;
};

const styles = StyleSheet.create({
  layer: { flex: 1 },
});
