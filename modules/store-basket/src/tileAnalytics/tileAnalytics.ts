/*
 * Builds the analytics records for product tiles by pairing a schema with its data. Three builders
 * pass their data through as given, while the unavailability builder sets the field names itself.
 * The function for a whole tile merges two sources of decorators, keeps the unavailable ones and
 * sends each through that builder.
 */
import { type AnalyticsRecord, SchemaUrl } from 'lumtor-store-app-kit';
import { type Decorator, DecoratorType } from 'lumtor-store-core';
import { isTargetShoppingDecorator } from '../cartMapping';

type EventData = AnalyticsRecord['data'];

export const getAddProductAnalyticEvent = (data: EventData): AnalyticsRecord => ({
  schema: SchemaUrl.AddProduct,
  data,
});

export const getOpenProductAnalyticEvent = (data: EventData): AnalyticsRecord => ({
  schema: SchemaUrl.OpenProduct,
  data,
});

export const getRemoveProductAnalyticEvent = (data: EventData): AnalyticsRecord => ({
  schema: SchemaUrl.RemoveProduct,
  data,
});

/**
 * Only a null or undefined reason becomes "unknown". The replacement ids keep the order in which
 * they were given.
 */
export const generateUnavailableContext = (
  productId: string,
  replacementIds: readonly unknown[],
  reason?: string,
): AnalyticsRecord => ({
  schema: SchemaUrl.Unavailability,
  data: { reason: reason ?? 'unknown', product_id: productId, product_ids: replacementIds },
});

/** One context for each "UNAVAILABLE" decorator: those of the host's cart, then the tile's own. */
export const getTileAnalyticsContexts = (
  sellingUnit: { id: string; decorators?: readonly Decorator[] },
  cartDecorators: readonly Decorator[] = [],
): AnalyticsRecord[] =>
  [...cartDecorators, ...(sellingUnit.decorators ?? [])]
    .filter(isTargetShoppingDecorator(DecoratorType.Unavailable))
    .map(({ reason, replacements }) =>
      generateUnavailableContext(sellingUnit.id, replacements?.map(({ id }) => id) ?? [], reason),
    );
