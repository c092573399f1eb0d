import { createSelector } from '@reduxjs/toolkit';
import { SchemaUrl, StateType } from 'lumtor-store-app-kit';
import { type AvailabilityStatus, CartRepository } from 'lumtor-store-core';
import {
  extractArticlesInPageComponent,
  getOrCreateInternalState,
  updateInternalState,
} from '../data';
import type { AnalyticsContext } from '../document';
import {
  createPageViewID,
  type PagePlatformState,
  type PageScreenState,
} from './pagePlatformSlice';

interface RootState {
  pagePlatformState: PagePlatformState;
}

const loadingState: PageScreenState = { type: StateType.Loading };

/**
 * A loaded page comes with its live `internalState`. Each new page record is applied to the live
 * state exactly once, which is why the selector must be created once per page view.
 */
export const createSelectPageScreenState = (pageId: string, viewId: string) => {
  const pageViewID = createPageViewID(pageId, viewId);
  let last: { stored?: PageScreenState; selected: PageScreenState } = { selected: loadingState };

  const withLiveState = (page: PageScreenState): PageScreenState => {
    if (page.type === StateType.Loading) return loadingState;
    if (page.type === StateType.Error) return page;
    const internalState = getOrCreateInternalState(pageViewID, page.data.internalState);
    updateInternalState(internalState, page.data.internalState, page.data.internalStateUpdate);
    return { type: StateType.Success, data: { ...page.data, internalState } };
  };

  // Not `createSelector`, whose development checks run the result function twice.
  return ({ pagePlatformState }: RootState): PageScreenState => {
    const stored = pagePlatformState.pagesState[pageViewID];
    if (stored !== last.stored) last = { stored, selected: withLiveState(stored ?? loadingState) };
    return last.selected;
  };
};

/** The contexts that lead every analytics event of the page. */
export const createSelectPageAnalyticsContext = (
  pageId: string,
  selectScreenState: (state: RootState) => PageScreenState,
): ((state: RootState) => AnalyticsContext[]) =>
  createSelector(selectScreenState, (state) => {
    const screen = { name: 'page', page_template: { id: pageId } };
    if (state.type !== StateType.Success) return [{ schema: SchemaUrl.Screen, data: screen }];

    const { page, processedBodyWithExpression: body } = state.data;
    const productIds = extractArticlesInPageComponent(body).map(({ id }) => id);
    return [
      ...(Array.isArray(body.analytics?.contexts) ? body.analytics.contexts : []),
      ...(page.analytics?.contexts ?? []),
      { schema: SchemaUrl.Screen, data: { ...screen, product_ids: productIds } },
    ];
  });

/** The status of the last unavailable unit. Call it in an `observer` to follow the cart. */
export const useUnavailabilityState = (
  sellingUnitIds: readonly string[],
): AvailabilityStatus | undefined =>
  CartRepository.getInstance().getUnavailabilityStatus(sellingUnitIds);

export const pagePlatformSelectors = {
  createSelectPageScreenState,
  createSelectPageAnalyticsContext,
  useUnavailabilityState,
};
