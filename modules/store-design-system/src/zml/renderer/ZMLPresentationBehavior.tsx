/*
 * Turns a presentation behaviour into elements: a full-size one becomes an inline ZMLComponent, a
 * bottom sheet one is drawn inside a sheet. The sheet intercepts the actions of its content and
 * footer to close itself on CLOSE, then passes them on, whereas inline actions go straight to the
 * caller. The documentId reaches the inline form only.
 */
import type {
  ZMLAction,
  ZMLBottomSheetBehavior,
  ZMLComponentModel,
  ZMLFullSizeBehavior,
  ZMLPresentationBehaviorModel,
} from 'lumtor-store-core';
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { BottomSheet, type BottomSheetMethods } from '../../sheets';
import { ZMLComponent, type ZMLComponentProps } from './ZMLComponent';

interface ZMLBottomSheetProps extends Pick<ZMLComponentProps, 'images' | 'onAction'> {
  model: ZMLBottomSheetBehavior;
}

/** Closes on a CLOSE action from its content, and fires the model's `onDismiss` afterwards. */
const ZMLBottomSheet = ({ images, model, onAction }: ZMLBottomSheetProps) => {
  const { content, footer, onDismiss } = model;
  const sheet = useRef<BottomSheetMethods>(null);
  // A closed sheet cannot reopen, so the next document gets a new one through its key.
  const [instance, setInstance] = useState<{ closedModel?: typeof model; key: number }>({ key: 0 });
  // If model A closed under key 0 and model B arrives, the key becomes 1 and React mounts a fresh
  // sheet. The new state drops closedModel, so this runs once for each closed sheet.
  if (instance.closedModel && instance.closedModel !== model)
    setInstance({ key: instance.key + 1 });

  const handleAction = (action: ZMLAction) => {
    // The sheet is told to close before the action is passed on, so one that reports onClose
    // synchronously delivers onDismiss ahead of CLOSE.
    if (action.actionType === 'CLOSE') sheet.current?.close();
    onAction?.(action);
  };
  // Content and footer each get their own ZMLComponent and thus their own error boundary: a
  // failure in one does not make the other render again.
  const renderComponent = (component: ZMLComponentModel) => (
    <ZMLComponent component={component} images={images} onAction={handleAction} />
  );
  return (
    <SafeAreaProvider>
      <GestureHandlerRootView style={styles.sheet}>
        <BottomSheet
          key={instance.key}
          onClose={() => {
            // Keeps the model that closed, so that rendering again with the same object does not
            // bring the sheet back.
            setInstance({ ...instance, closedModel: model });
            if (onDismiss) handleAction(onDismiss);
          }}
          ref={sheet}
          renderContent={() => renderComponent(content)}
          renderFooter={footer && (() => renderComponent(footer))}
          sizingMode="wrap_content"
        />
      </GestureHandlerRootView>
    </SafeAreaProvider>
  );
};

/**
 * Lets a document whose root is a bare component take the same path as one that names its
 * presentation.
 */
export const createFullSizeBehavior = (content: ZMLComponentModel): ZMLFullSizeBehavior => ({
  type: 'FULL_SIZE',
  content,
});

/** Renders a document inline or in a bottom sheet. */
export const renderZMLPresentationBehavior = (
  model: ZMLPresentationBehaviorModel,
  images: ZMLComponentProps['images'],
  onAction: ZMLComponentProps['onAction'],
  documentId?: string,
) => {
  switch (model.type) {
    case 'FULL_SIZE':
      return (
        <ZMLComponent
          component={model.content}
          documentId={documentId}
          images={images}
          onAction={onAction}
        />
      );
    case 'BOTTOM_SHEET':
      return <ZMLBottomSheet images={images} model={model} onAction={onAction} />;
    // A type outside the union draws nothing instead of throwing.
    default:
      return null;
  }
};

const styles = StyleSheet.create({ sheet: { flex: 1 } });
