import type {
  ZMLAction,
  ZMLComponentModel,
  ZMLFullSizeBehavior,
  ZMLPresentationBehaviorModel,
} from 'lumtor-store-core';
import { memo, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { isDismissableBehavior } from '../../image';
import { BottomSheet, type BottomSheetMethods } from '../../sheets';
import { ZMLComponent, type ZMLComponentProps } from './ZMLComponent';

interface ZMLPresentationBehaviorProps extends Pick<ZMLComponentProps, 'images' | 'onAction'> {
  model: ZMLPresentationBehaviorModel;
}

export const createFullSizeBehavior = (content: ZMLComponentModel): ZMLFullSizeBehavior => ({
  type: 'FULL_SIZE',
  content,
});

/** Shows a document in place or in a bottom sheet, which closes itself on a "CLOSE". */
export const ZMLPresentationBehavior = memo(
  ({ images, model, onAction }: ZMLPresentationBehaviorProps) => {
    const sheet = useRef<BottomSheetMethods>(null);
    // A sheet that has closed stays closed: a document that comes after it gets one of its own.
    const [sheets, setSheets] = useState<{ closed?: typeof model; count: number }>({ count: 0 });
    if (sheets.closed && sheets.closed !== model) setSheets({ count: sheets.count + 1 });

    const handleAction = (action: ZMLAction) => {
      if (action.actionType === 'CLOSE' && isDismissableBehavior(model.type)) {
        sheet.current?.close();
      }
      onAction?.(action);
    };
    const draw = (component: ZMLComponentModel) => (
      <ZMLComponent component={component} images={images} onAction={handleAction} />
    );

    if (model.type === 'FULL_SIZE') return draw(model.content);
    if (model.type !== 'BOTTOM_SHEET') return null;
    const { content, footer, onDismiss } = model;
    return (
      <SafeAreaProvider>
        <GestureHandlerRootView style={styles.sheet}>
          <BottomSheet
            key={sheets.count}
            onClose={() => {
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
  },
);

const styles = StyleSheet.create({ sheet: { flex: 1 } });
