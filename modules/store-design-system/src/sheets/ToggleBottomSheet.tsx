/*
 * Keeps a modal mounted for longer than `show` is true, so that the sheet can slide away first.
 * Turning `show` off only asks the sheet to close; its onClose then hides the modal and calls
 * onDismiss. Turning `show` on again before that reopens the same sheet. A touch while `show` is
 * already false skips the rest of the animation.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Modal } from '../modal';
import { BottomSheet, type BottomSheetMethods, type BottomSheetProps } from './BottomSheet';

interface ToggleBottomSheetProps {
  show?: boolean;
  /** Called after the sheet has closed. Set `show` to false here. */
  onDismiss: () => void;
  renderContent: () => ReactNode;
  avoidKeyboard?: boolean;
  accessibleBackdrop?: boolean;
  keyboardShouldPersistTaps?: BottomSheetProps['keyboardShouldPersistTaps'];
  /** The sheet's accessible name, usually its title. */
  accessibilityLabel?: string;
}

/** A bottom sheet in a modal, controlled by `show`. */
export const ToggleBottomSheet = ({
  accessibilityLabel,
  accessibleBackdrop,
  avoidKeyboard,
  keyboardShouldPersistTaps,
  onDismiss,
  renderContent,
  show = false,
}: ToggleBottomSheetProps) => {
  // Follows `show` at once when it turns true, but turns false only in `finish`.
  const [isVisible, setIsVisible] = useState(show);
  const sheet = useRef<BottomSheetMethods>(null);
  useEffect(() => {
    if (show) {
      setIsVisible(true);
      // Matters for a sheet that is still closing. The ref is null while no sheet is mounted, and
      // then nothing is called.
      sheet.current?.reopen();
    } else {
      sheet.current?.close();
    }
  }, [show]);

  const finish = () => {
    setIsVisible(false);
    onDismiss();
  };

  return (
    <Modal isVisible={isVisible} onRequestClose={() => sheet.current?.close()}>
      <GestureHandlerRootView
        // A touch during the close animation ends it immediately.
        onStartShouldSetResponderCapture={() => {
          // The handler returns false so that the touch is not claimed here and still reaches the
          // content.
          if (!show) finish();
          return false;
        }}
        style={styles.layer}
      >
        <BottomSheet
          accessibilityLabel={accessibilityLabel}
          accessibleBackdrop={accessibleBackdrop}
          avoidKeyboard={avoidKeyboard}
          keyboardShouldPersistTaps={keyboardShouldPersistTaps}
          onClose={finish}
          ref={sheet}
          renderContent={renderContent}
          sizingMode="wrap_content"
        />
      </GestureHandlerRootView>
    </Modal>
  );
};

const styles = StyleSheet.create({ layer: { flex: 1 } });
