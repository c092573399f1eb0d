import {
  arrayOf,
  arrayOrEmpty,
  DecoratorType,
  type LegacyOrderLine,
  maybe,
  OrderLineSchema,
} from 'lumtor-store-core';
import * as v from 'valibot';

export enum IssueType {
  BadQuality = 'LOW_QUALITY',
  Missing = 'NOT_PRESENT',
}

export enum DeliveryFeedbackReason {
  BadQuality = 'LOW_QUALITY',
  MissingProduct = 'NOT_PRESENT',
  None = 'NONE',
  TooLate = 'TOO_LATE',
  Unknown = 'UNKNOWN',
}

/** The server may offer others, so fields that hold one are typed as strings. */
export enum DeliveryFeedbackResolution {
  ForcedReport = 'FORCED_REPORT',
  FreeInBasket = 'FREE_IN_BASKET',
  Refund = 'REFUND',
  Report = 'REPORT',
}

enum OrderStatus {
  Cancelled = 'CANCELLED',
  Completed = 'COMPLETED',
  InTransit = 'IN_TRANSIT',
}

/** Opaque: sent back in the type that it came in. */
export const IdSchema = v.union([v.pipe(v.string(), v.nonEmpty()), v.number()]);
export type Id = v.InferOutput<typeof IdSchema>;

const RecordedIssue = v.object({
  articleId: v.string(),
  quantity: v.number(),
  reason: v.object({ type: v.string() }),
});

export const DeliverySchema = v.object({
  deliveryId: IdSchema,
  orders: arrayOrEmpty(
    v.object({
      id: maybe(IdSchema),
      status: maybe(v.string()),
      items: arrayOrEmpty(OrderLineSchema),
    }),
  ),
  decorators: arrayOrEmpty(v.object({ type: v.string(), issues: arrayOrEmpty(RecordedIssue) })),
});
export type Delivery = v.InferOutput<typeof DeliverySchema>;

/** The lines that can be reported or removed, in the delivery's order. */
export const countedOrderLines = ({ orders }: Delivery): LegacyOrderLine[] =>
  orders
    .filter(({ status }) => status !== OrderStatus.Cancelled && status !== OrderStatus.InTransit)
    .flatMap(({ items }) => items as unknown as LegacyOrderLine[])
    .filter(({ items }) => items.length > 0);

/** The issues that the server already knows of. */
export const recordedIssues = ({ decorators }: Delivery) =>
  decorators.find(({ type }) => type === DecoratorType.ArticleDeliveryIssues)?.issues;

// These two fall back: once the server has accepted a report or a tip, an odd response must not
// make the customer send it again.
export const FeedbackReceiptSchema = v.fallback(v.object({ reportId: maybe(IdSchema) }), {
  reportId: undefined,
});
export const TipSchema = v.fallback(v.object({ tipId: maybe(IdSchema) }), { tipId: undefined });
export type Tip = v.InferOutput<typeof TipSchema>;

export const ResolutionOptionsSchema = arrayOf(v.string());

export const RunnerSchema = v.object({
  runnerFirstName: v.fallback(v.string(), ''),
  runnerImageUrl: maybe(v.string()),
});
export type Runner = v.InferOutput<typeof RunnerSchema>;

/** Amounts are in cents. A limit of 0 is no limit. */
export const TipConfigSchema = v.object({
  config: v.object({
    tippingAllowed: v.fallback(v.boolean(), false),
    tipAmounts: arrayOrEmpty(v.number()),
    tipLimits: maybe(v.object({ min: maybe(v.number()), max: maybe(v.number()) })),
  }),
  runner: maybe(RunnerSchema),
});
export type TipConfig = v.InferOutput<typeof TipConfigSchema>;

const Classification = v.object({ id: IdSchema, label: v.string() });
export type ArticleFeedbackClassification = v.InferOutput<typeof Classification>;

export const ClassificationsSchema = v.object({
  articleFeedbackClassifications: arrayOrEmpty(Classification),
});
