import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Modal } from '../modal';
import { BottomSheet, type BottomSheetMethods } from './BottomSheet';

interface ToggleBottomSheetProps {
  show?: boolean;
  /** The sheet has gone: the screen then turns `show` off, unless it was the one to close it. */
  onDismiss: () => void;
  renderContent: () => ReactNode;
  avoidKeyboard?: boolean;
  accessibleBackdrop?: boolean;
}

/** A bottom sheet above everything, which a screen opens and closes with one flag. */
export const ToggleBottomSheet = ({
  accessibleBackdrop,
  avoidKeyboard,
  onDismiss,
  renderContent,
  show = false,
}: ToggleBottomSheetProps) => {
  const [isVisible, setIsVisible] = useState(show);
  const sheet = useRef<BottomSheetMethods>(null);
  useEffect(() => {
    if (show) {
      setIsVisible(true);
      sheet.current?.reopen();
    } else {
      sheet.current?.close();
    }
  }, [show]);

  const end = () => {
    setIsVisible(false);
    onDismiss();
  };

  return (
    <Modal isVisible={isVisible} onRequestClose={() => sheet.current?.close()}>
      <GestureHandlerRootView
        // Whoever touches the screen while the sheet leaves wants to go on already.
        onStartShouldSetResponderCapture={() => {
          if (!show) end();
          return false;
        }}
        style={styles.layer}
      >
        <BottomSheet
          accessibleBackdrop={accessibleBackdrop}
          avoidKeyboard={avoidKeyboard}
          onClose={end}
          ref={sheet}
          renderContent={renderContent}
          sizingMode="wrap_content"
        />
      </GestureHandlerRootView>
    </Modal>
  );
};

const styles = StyleSheet.create({ layer: { flex: 1 } });
