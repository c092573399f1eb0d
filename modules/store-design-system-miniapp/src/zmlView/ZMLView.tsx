import { TranslationProviderImpl, type ZMLAction, ZMLActionType } from 'lumtor-store-core';
import {
  AccessibilitySettingsProvider,
  RootView,
  sizingFromZML,
  Theme,
  useZMLActionHandler,
  type WatchZMLRequest,
  ZML,
} from 'lumtor-store-design-system';
import { useMemo, useRef, useState } from 'react';
import { defer, finalize } from 'rxjs';
import { LumtorDesignSystemApi } from '../LumtorDesignSystemApi';
import { actionDependencies } from './actionDependencies';
import { parseDocument } from './parseDocument';

interface ZMLViewProps {
  /** A document, as an object or a JSON string. */
  zml?: unknown;
  /** A `ZMLSizeFlexibility`. */
  sizeFlexibility?: number;
  /** Sent back to the host with every event. */
  viewId: string;
}

const toastDuration = 5;

const isServerAction = ({ actionType }: ZMLAction) =>
  actionType === ZMLActionType.Url || actionType === ZMLActionType.Endpoint;

/** The caller sets the flag on a press; it is cleared when the last watched request ends. */
const useLoadingState = () => {
  const [isLoading, setIsLoading] = useState(false);
  const requestsInFlight = useRef(0);

  const watchRequest: WatchZMLRequest = (request) =>
    defer(() => {
      requestsInFlight.current += 1;
      return request;
    }).pipe(
      finalize(() => {
        requestsInFlight.current -= 1;
        if (requestsInFlight.current === 0) setIsLoading(false);
      }),
    );

  return { isLoading, setIsLoading, watchRequest };
};

/** Renders a document passed in by the host, and performs its actions. */
export const ZMLView = ({ sizeFlexibility, viewId, zml }: ZMLViewProps) => {
  const { isLoading, setIsLoading, watchRequest } = useLoadingState();
  const document = useMemo(() => parseDocument(zml), [zml]);

  const showError = () => {
    setIsLoading(false);
    const { translate } = TranslationProviderImpl.getInstance();
    const message = translate('Generic.Error.ErrorToast.Title.COPY');
    LumtorDesignSystemApi.events().emitShowToast(message, toastDuration);
  };
  // The callbacks are not memoised, so presses are debounced only within one render.
  const handle = useZMLActionHandler(
    viewId,
    actionDependencies,
    showError,
    showError,
    watchRequest,
  );
  if (!document) return null;

  return (
    <AccessibilitySettingsProvider>
      <Theme>
        {/* Sized like the document: gesture-handler's root view defaults to `flex: 1`. */}
        <RootView style={sizingFromZML(sizeFlexibility)}>
          <ZML
            isLoading={isLoading}
            onAction={(action) => {
              setIsLoading(isServerAction(action));
              handle(action);
            }}
            sizeFlexibility={sizeFlexibility}
            zml={document}
          />
        </RootView>
      </Theme>
    </AccessibilitySettingsProvider>
  );
};
