import { useEffect, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { KeyboardAvoidingView } from '../layout';
import { Modal } from '../modal';
import { ConfirmationDialog } from './ConfirmationDialog';
import type { ConfirmationDialogModel } from './DialogDescriptor';
import { useDialogAnimation } from './useDialogAnimation';

interface ConfirmationDialogModalProps {
  /** Controlled: pressing a button does not hide the dialog, the parent must set this to false. */
  isVisible: boolean;
  model: ConfirmationDialogModel;
  avoidKeyboard?: boolean;
  onDismiss?: () => void;
  onFinishHiding?: () => void;
}

const keyboardBehavior = Platform.OS === 'ios' ? 'padding' : 'height';

export const ConfirmationDialogModal = ({
  avoidKeyboard = false,
  isVisible,
  model,
  onDismiss,
  onFinishHiding,
}: ConfirmationDialogModalProps) => {
  // Keeps the modal mounted until the hide animation ends.
  const [isPresented, setIsPresented] = useState(isVisible);
  const values = useDialogAnimation(isVisible, {
    onFinishedHiding: () => {
      setIsPresented(false);
      onFinishHiding?.();
    },
  });
  // Must follow `useDialogAnimation`: its cleanup calls `onFinishedHiding` for an interrupted hide.
  useEffect(() => {
    if (isVisible) setIsPresented(true);
  }, [isVisible]);

  // Ignore presses while hiding, so that a double tap does not run an action twice.
  const unlessHiding = (action?: () => void) => () => {
    if (isVisible) action?.();
  };
  const dialog = (
    <ConfirmationDialog
      animatedStyle={values}
      model={model}
      onButtonPress={({ onPress }) => unlessHiding(onPress)()}
      onDismiss={unlessHiding(onDismiss)}
    />
  );

  return (
    <Modal isVisible={isVisible || isPresented} onRequestClose={unlessHiding(onDismiss)}>
      <GestureHandlerRootView style={styles.layer}>
        {avoidKeyboard ? (
          <KeyboardAvoidingView behavior={keyboardBehavior}>
            <View style={styles.layer}>{dialog}</View>
          </KeyboardAvoidingView>
        ) : (
          dialog
        )}
      </GestureHandlerRootView>
    </Modal>
  );
};

const styles = StyleSheet.create({ layer: { flex: 1 } });
