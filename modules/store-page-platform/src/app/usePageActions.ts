import type { ZMLAction, ZMLActionReload } from 'lumtor-store-core';
import {
  attemptAction,
  useLatestCallback,
  useZMLActionHandler,
  type ZMLActionDependencies,
} from 'lumtor-store-design-system';
import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { getGenericActionEventsSetup } from '../analytics';
import type { OnZMLAction, PageContext } from '../context';
import type { PageConfig } from '../document';
import { type ExpressionsParserContext, withThrowingCallbacks } from '../expressions';
import { runAutomatically } from '../hooks';
import { pagePlatformSlice } from '../state';
import { createReloadLimit } from './createReloadLimit';

interface Options extends Pick<PageContext, 'analyticsHelper' | 'parentAnalyticsContexts'> {
  viewId: string;
  zmlActionDependencies: ZMLActionDependencies;
  parserContext: ExpressionsParserContext;
}

/** The one entry for every ZML action of a page. Its identity never changes. */
export const usePageActions = ({
  viewId,
  zmlActionDependencies,
  analyticsHelper,
  parentAnalyticsContexts,
  parserContext,
}: Options): OnZMLAction => {
  const dispatch = useDispatch();
  const [reloadLimit] = useState(createReloadLimit);

  const reload = useLatestCallback((action: ZMLActionReload): void => {
    const { suspenseId } = action;
    if (suspenseId === undefined) return;
    const followUp = (next?: ZMLAction) => () => {
      reloadLimit.onLoaded(suspenseId);
      if (next) runAutomatically(() => onZMLAction(next));
    };
    const request = pagePlatformSlice.actions.retrieveSuspenseComponent({
      suspenseId,
      pageConfig: action.pageConfig as PageConfig | undefined,
      onSuccess: followUp(action.onSuccess),
      onError: followUp(action.onError),
    });
    reloadLimit.run(suspenseId, () => dispatch(request));
  });
  const handleAction = useZMLActionHandler(viewId, zmlActionDependencies, reload);

  const onZMLAction: OnZMLAction = useLatestCallback((action, contexts = [], analyticsEvents) => {
    withThrowingCallbacks(() => handleAction(action));
    attemptAction(() =>
      getGenericActionEventsSetup(analyticsHelper)(
        [...parentAnalyticsContexts.current, ...contexts],
        action,
        analyticsEvents,
        parserContext,
      ),
    );
  });
  return onZMLAction;
};
