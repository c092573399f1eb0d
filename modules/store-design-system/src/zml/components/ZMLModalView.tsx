import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Backdrop, KeyboardAvoidingView } from '../../layout';
import { Modal } from '../../modal';
import { ignoreStrayPress } from '../../press';

interface ZMLModalViewProps extends PropsWithChildren {
  isVisible?: boolean;
  avoidKeyboard?: boolean;
  /** Called on a backdrop press and on Android's back button. */
  onDismiss: () => void;
}

/** Centres its children in a modal. */
export const ZMLModalView = ({
  avoidKeyboard = false,
  children,
  isVisible = false,
  onDismiss,
}: ZMLModalViewProps) => {
  const content = (
    <View style={styles.layer}>
      <View
        aria-hidden
        onResponderRelease={ignoreStrayPress(onDismiss, { needsPause: true })}
        onStartShouldSetResponder={() => true}
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.content}>{children}</View>
    </View>
  );
  return (
    <Modal isVisible={isVisible} onRequestClose={onDismiss}>
      <GestureHandlerRootView style={styles.layer}>
        <Backdrop />
        {avoidKeyboard ? <KeyboardAvoidingView>{content}</KeyboardAvoidingView> : content}
      </GestureHandlerRootView>
    </Modal>
  );
};

const styles = StyleSheet.create({
  content: { alignItems: 'center', flex: 1, justifyContent: 'center', pointerEvents: 'box-none' },
  layer: { flex: 1 },
});
