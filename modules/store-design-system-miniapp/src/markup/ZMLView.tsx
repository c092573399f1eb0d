import { TranslationProviderImpl, type ZMLAction, ZMLActionType } from 'lumtor-store-core';
import {
  AccessibilitySettingsProvider,
  sizingFromZML,
  Theme,
  useZMLActionHandler,
  ZML,
} from 'lumtor-store-design-system';
import { useMemo } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { LumtorDesignSystemApi } from '../LumtorDesignSystemApi';
import { hostOfActions } from './hostOfActions';
import { readDocument } from './readDocument';
import { useLoading } from './useLoading';

interface ZMLViewProps {
  /** A document, or its JSON text. */
  zml: unknown;
  /** A `ZMLSizeFlexibility`. */
  sizeFlexibility?: number;
  /** Goes back to the host with every event. */
  viewId: string;
}

/** In the host's unit. */
const toastDuration = 5;

const asksServer = ({ actionType }: ZMLAction) =>
  actionType === ZMLActionType.Url || actionType === ZMLActionType.Endpoint;

/** Shows a document that the host holds. */
export const ZMLView = ({ sizeFlexibility, viewId, zml }: ZMLViewProps) => {
  const { isLoading, setIsLoading, watchRequest } = useLoading();
  const document = useMemo(() => readDocument(zml), [zml]);

  const showError = () => {
    setIsLoading(false);
    const text = TranslationProviderImpl.getInstance().translate(
      'Generic.Error.ErrorToast.Title.COPY',
    );
    LumtorDesignSystemApi.events().emitShowToast(text, toastDuration);
  };
  const handle = useZMLActionHandler(viewId, hostOfActions, showError, showError, watchRequest);
  if (!document) return null;

  return (
    <AccessibilitySettingsProvider>
      <Theme>
        {/* As large as the document wants to be: left alone, it would fill its parent. */}
        <GestureHandlerRootView style={sizingFromZML(sizeFlexibility)}>
          <ZML
            isLoading={isLoading}
            onAction={(action) => {
              setIsLoading(asksServer(action));
              handle(action);
            }}
            sizeFlexibility={sizeFlexibility}
            zml={document}
          />
        </GestureHandlerRootView>
      </Theme>
    </AccessibilitySettingsProvider>
  );
};
