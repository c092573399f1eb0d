import { KeyboardAvoidingView, PreservedStatesContext } from 'lumtor-store-design-system';
import { useCallback, useEffect, useMemo } from 'react';
import { take } from 'rxjs';
import { triggerUnavailabilityChangeAnalyticsEvent } from '../analytics';
import { usePageContext } from '../context';
import { getControlStates, type PageData } from '../data';
import { useKeepAwake } from '../hooks';
import type { TriggerUnavailabilityChangeAnalytics } from '../tile';
import { LumtorPageBottomSheet } from './LumtorPageBottomSheet';
import { type FullScreenCallbacks, LumtorPageFullScreen } from './LumtorPageFullScreen';
import { getPageBackgroundColor } from './pageStyle';

export const LumtorPage = ({
  pageData,
  ...callbacks
}: FullScreenCallbacks & { pageData: PageData }) => {
  const { analyticsHelper, pageIsFocused, parentAnalyticsContexts, parsePageExpressionInContext } =
    usePageContext();
  const { internalState, page } = pageData;
  const { presentation } = page;

  useKeepAwake(pageIsFocused, presentation?.behavior?.keepAwake === true);

  const parserContext = useMemo(
    () => ({ pageInternalState: internalState, parsePageExpressionInContext }),
    [internalState, parsePageExpressionInContext],
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: a rotation makes a new parser, not a new screen view
  useEffect(() => {
    pageIsFocused.pipe(take(1)).subscribe((isFocused) => {
      if (!isFocused) return;
      analyticsHelper.trackScreen(page.id, parentAnalyticsContexts.current, parserContext);
    });
  }, [internalState, page.id, pageIsFocused]);

  const triggerUnavailabilityChangeAnalytics = useCallback<TriggerUnavailabilityChangeAnalytics>(
    (status, contexts, sellingUnitId) =>
      triggerUnavailabilityChangeAnalyticsEvent(status, contexts, sellingUnitId, parserContext),
    [parserContext],
  );

  const props = {
    backgroundColor: getPageBackgroundColor(presentation?.style),
    pageData,
    triggerUnavailabilityChangeAnalytics,
  };
  const renderPage = () => {
    if (presentation?.type === 'BOTTOM_SHEET') return <LumtorPageBottomSheet {...props} />;
    const fullScreen = <LumtorPageFullScreen {...props} {...callbacks} />;
    if (!presentation?.enableKeyboardHandling) return fullScreen;
    return <KeyboardAvoidingView behavior="padding">{fullScreen}</KeyboardAvoidingView>;
  };
  return (
    <PreservedStatesContext value={getControlStates(internalState)}>
      {renderPage()}
    </PreservedStatesContext>
  );
};
