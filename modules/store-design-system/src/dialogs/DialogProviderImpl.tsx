import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Modal } from '../modal';
import { useStage } from '../stage';
import { ConfirmationDialog } from './ConfirmationDialog';
import { DialogQueue, type DialogView, type ShownDialog } from './DialogQueue';
import { useDialogMotion } from './useDialogMotion';

const dialogQueue = new DialogQueue();

const dismiss = () => {
  const descriptor = dialogQueue.stage.shown?.descriptor;
  if (descriptor?.dismissable) dialogQueue.hideFirstOfQueue(true, true, descriptor.onDismiss);
};

const PresentedDialog = ({ id, descriptor, isFollowed, isHiding }: ShownDialog) => {
  const { motion, moveTo } = useDialogMotion();
  // biome-ignore lint/correctness/useExhaustiveDependencies: each dialog comes up anew
  useEffect(() => {
    if (isHiding) moveTo(isFollowed ? 'followed' : 'hidden');
    else moveTo('shown', descriptor.animated ? undefined : 0);
  }, [id, isHiding]);

  return (
    <Modal isVisible onRequestClose={dismiss}>
      <GestureHandlerRootView style={styles.layer}>
        <ConfirmationDialog
          animatedStyle={motion}
          key={id}
          model={descriptor.dialogModel}
          onButtonPress={({ onPress }) => dialogQueue.hideFirstOfQueue(true, true, onPress)}
          onDismiss={dismiss}
        />
      </GestureHandlerRootView>
    </Modal>
  );
};

const DialogHost = ({ onDismiss }: DialogView) => {
  const [view] = useState<DialogView>({});
  useEffect(() => {
    view.onDismiss = onDismiss;
  }, [view, onDismiss]);
  useEffect(() => dialogQueue.place(view), [view]);
  const dialog = useStage(dialogQueue.stage, view);
  return dialog ? <PresentedDialog {...dialog} /> : null;
};

/** The dialogs of the whole process, and the view by which a root shows them. */
export const DialogProviderImpl = Object.assign(DialogHost, { getInstance: () => dialogQueue });
export type DialogProviderImpl = DialogQueue;

const styles = StyleSheet.create({ layer: { flex: 1 } });
