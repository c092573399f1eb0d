import { useEffect, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { KeyboardAvoidingView } from '../layout';
import { Modal } from '../modal';
import { ConfirmationDialog } from './ConfirmationDialog';
import type { ConfirmationDialogModel } from './DialogDescriptor';
import { useDialogAnimation } from './useDialogAnimation';

interface ConfirmationDialogModalProps {
  /** A pressed button doesn't hide the dialog: whoever owns it turns this off. */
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
  // Stays on screen until the dialog has gone.
  const [isPresented, setIsPresented] = useState(isVisible);
  const motion = useDialogAnimation(isVisible, {
    onFinishedHiding: () => {
      setIsPresented(false);
      onFinishHiding?.();
    },
  });
  // After the animation's effect, which ends a hiding that this showing cuts short.
  useEffect(() => {
    if (isVisible) setIsPresented(true);
  }, [isVisible]);

  // A second tap on "Delete" would delete twice.
  const unlessHiding = (action?: () => void) => () => {
    if (isVisible) action?.();
  };
  const dialog = (
    <ConfirmationDialog
      animatedStyle={motion}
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
