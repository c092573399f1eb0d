/*
 * Connects the process-wide dialog queue to React. Each mounted host registers with the queue and
 * renders the dialog that the queue's portal hands to it; button presses and dismissals go back to
 * the queue, which marks the dialog as hiding, and that change starts the closing animation. The
 * queue moves on when its own timer ends or the owning root unmounts, without waiting for the
 * animation to report back.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Modal, usePortalContent } from '../modal';
import { ConfirmationDialog } from './ConfirmationDialog';
import { type DialogHostProps, DialogQueue, type ShownDialog } from './DialogQueue';
import { useDialogValues } from './useDialogAnimation';

const dialogQueue = new DialogQueue();

const dismiss = () => {
  // Read at call time, so it acts on the dialog now on screen. Its `onDismiss` is handed to the
  // queue to run after the hide, not at once.
  const descriptor = dialogQueue.portal.content?.descriptor;
  if (descriptor?.dismissable) dialogQueue.hideFirstOfQueue(true, true, descriptor.onDismiss);
};

const PresentedDialog = ({ id, descriptor, hasNext, isHiding }: ShownDialog) => {
  const { values, animateTo } = useDialogValues();
  // biome-ignore lint/correctness/useExhaustiveDependencies: animate once per dialog and phase
  useEffect(() => {
    if (isHiding) animateTo(hasNext ? 'betweenDialogs' : 'hidden');
    else animateTo('shown', descriptor.animated ? undefined : 0);
  }, [id, isHiding]);

  return (
    <Modal isVisible onRequestClose={dismiss}>
      <GestureHandlerRootView style={styles.layer}>
        <ConfirmationDialog
          animatedStyle={values}
          key={id}
          model={descriptor.dialogModel}
          onButtonPress={({ onPress }) => dialogQueue.hideFirstOfQueue(true, true, onPress)}
          onDismiss={dismiss}
        />
      </GestureHandlerRootView>
    </Modal>
  );
};

const DialogHost = ({ onDismiss }: DialogHostProps) => {
  // One object for the host's whole life, since the queue tells hosts apart by identity; a changed
  // `onDismiss` is written into it instead of registering again.
  const [host] = useState<DialogHostProps>({});
  useEffect(() => {
    host.onDismiss = onDismiss;
  }, [host, onDismiss]);
  useEffect(() => dialogQueue.registerHost(host), [host]);
  const dialog = usePortalContent(dialogQueue.portal, host);
  return dialog ? <PresentedDialog {...dialog} /> : null;
};

/**
 * Mount it in a root to display dialogs; `getInstance()` returns the process-wide queue. Stores
 * import this file, so keep its top level free of Reanimated.
 */
export const DialogProviderImpl = Object.assign(DialogHost, { getInstance: () => dialogQueue });
export type DialogProviderImpl = DialogQueue;

const styles = StyleSheet.create({ layer: { flex: 1 } });
