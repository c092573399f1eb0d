import {
  type AnalyticsRecord,
  StructuredEventAction,
  StructuredEventCategory,
} from 'lumtor-store-app-kit';
import {
  generateUnavailableContext,
  getAddProductAnalyticEvent,
  getRemoveProductAnalyticEvent,
} from 'lumtor-store-basket';
import {
  type AvailabilityStatus,
  AvailabilityStatusType,
  type ZMLAction,
  ZMLActionType,
  type ZMLSellingUnitMutationEvent,
} from 'lumtor-store-core';
import type { AnalyticsContext } from '../document';
import type { ExpressionsParserContext } from '../expressions';
import { PageAnalyticsHelper } from './PageAnalyticsHelper';

/** Returns the tracker of a page's actions. An action without events counts as a generic tap. */
export const getGenericActionEventsSetup =
  (analytics: Pick<PageAnalyticsHelper, 'trackAction' | 'trackGenericAction'>) =>
  (
    contexts: readonly AnalyticsContext[],
    action: ZMLAction,
    events?: AnalyticsRecord | readonly AnalyticsRecord[],
    parserContext?: ExpressionsParserContext,
  ): void => {
    if (events) {
      for (const event of [events].flat()) analytics.trackAction(event, contexts, parserContext);
      return;
    }
    const navigates =
      action.actionType === ZMLActionType.Open || action.actionType === ZMLActionType.Close;
    const target = navigates ? action.target : undefined;
    analytics.trackGenericAction('tap', target ?? 'button', contexts, parserContext);
  };

/** The product events of a tile's mutation. */
export const buildAnalyticsEvents = (
  { mutation, sellingUnitId, quantity, unavailableSellingUnitId }: ZMLSellingUnitMutationEvent,
  quantityBefore: number,
): AnalyticsRecord[] => {
  if (mutation === 'REMOVE') {
    const data = { product_id: sellingUnitId, new_quantity: quantityBefore - quantity };
    return [getRemoveProductAnalyticEvent(data)];
  }
  if (mutation !== 'ADD') return [];

  const data = { product_id: sellingUnitId, new_quantity: quantityBefore + quantity };
  const added = getAddProductAnalyticEvent(data);
  return unavailableSellingUnitId
    ? [added, getRemoveProductAnalyticEvent({ product_id: unavailableSellingUnitId })]
    : [added];
};

export const trackComponentView = (
  analytics: Pick<PageAnalyticsHelper, 'trackStructuredEvent'>,
  contexts: readonly AnalyticsContext[],
  parserContext?: ExpressionsParserContext,
): void =>
  analytics.trackStructuredEvent(
    StructuredEventCategory,
    StructuredEventAction.ViewComponent,
    undefined,
    undefined,
    undefined,
    contexts,
    parserContext,
  );

export const triggerUnavailabilityChangeAnalyticsEvent = (
  status: AvailabilityStatus | undefined,
  contexts: readonly AnalyticsContext[],
  sellingUnitId: string,
  parserContext?: ExpressionsParserContext,
): void => {
  const unavailable = status?.type === AvailabilityStatusType.Unavailable ? status : undefined;
  const replacementIds = unavailable?.replacements?.map((unit) => unit.sellingUnitId) ?? [];
  const context = generateUnavailableContext(sellingUnitId, replacementIds, unavailable?.reason);
  trackComponentView(PageAnalyticsHelper.getInstance(), [...contexts, context], parserContext);
};
