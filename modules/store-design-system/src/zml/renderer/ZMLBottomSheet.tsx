/*
 * Shows a document's content and optional footer in a bottom sheet. Actions from both parts go
 * through one handler, which closes the sheet on CLOSE and passes every action on. When the sheet
 * reports that it has closed, the model is remembered and its onDismiss goes through the same
 * handler.
 */
import type { ZMLAction, ZMLBottomSheetBehavior, ZMLComponentModel } from 'lumtor-store-core';
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { BottomSheet, type BottomSheetMethods } from '../../sheets';
import { ZMLComponent, type ZMLComponentProps } from './ZMLComponent';

interface ZMLBottomSheetProps extends Pick<ZMLComponentProps, 'images' | 'onAction'> {
  model: ZMLBottomSheetBehavior;
}

/** Closes itself on a "CLOSE" of its document, and runs what the document wants at its end. */
export const ZMLBottomSheet = ({ images, model, onAction }: ZMLBottomSheetProps) => {
  const { content, footer, onDismiss } = model;
  const sheet = useRef<BottomSheetMethods>(null);
  // A sheet that has closed stays closed: a document that comes after it gets one of its own.
  const [sheets, setSheets] = useState<{ closed?: typeof model; count: number }>({ count: 0 });
  // Setting state during render makes React start over before it draws the children. The new state
  // has no closed model, so the condition is false the second time and there is no loop. Models
  // are compared by identity: an equal copy counts as a new document.
  if (sheets.closed && sheets.closed !== model) setSheets({ count: sheets.count + 1 });

  const handleAction = (action: ZMLAction) => {
    if (action.actionType === 'CLOSE') sheet.current?.close();
    onAction?.(action);
  };
  const draw = (component: ZMLComponentModel) => (
    <ZMLComponent component={component} images={images} onAction={handleAction} />
  );
  return (
    <SafeAreaProvider>
      <GestureHandlerRootView style={styles.sheet}>
        <BottomSheet
          key={sheets.count}
          onClose={() => {
            // Storing the model instead of a flag keeps the sheet closed when the parent renders
            // again with the same document.
            setSheets({ ...sheets, closed: model });
            if (onDismiss) handleAction(onDismiss);
          }}
          ref={sheet}
          renderContent={() => draw(content)}
          renderFooter={footer && (() => draw(footer))}
          sizingMode="wrap_content"
        />
      </GestureHandlerRootView>
    </SafeAreaProvider>
  );
};

const styles = StyleSheet.create({ sheet: { flex: 1 } });
