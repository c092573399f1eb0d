import { maybe } from 'lumtor-store-core';
import * as v from 'valibot';
import { IdSchema, IssueType, RunnerSchema } from './repositories';
import { DeliveryFeedbackRoute, IssueReportingRoute } from './routes';

export enum DeliveryInitState {
  DeliveryFeedback = 'DELIVERY_FEEDBACK',
  /** Known to the host, but no root shows it. */
  IssueReporting = 'ISSUE_REPORTING',
  RemoveSellingUnitFromDelivery = 'REMOVE_SELLING_UNIT_FROM_DELIVERY',
  RunnerTipping = 'RUNNER_TIPPING',
  TipConfirmation = 'TIP_CONFIRMATION',
}

export const FALLBACK_DELIVERY_RATING = 8;
export const POSITIVE_DELIVERY_RATING = 10;

/** Never throws: it is parsed above the error boundary. */
export const DeliveryInitDataSchema = v.object({
  state: maybe(v.enum(DeliveryInitState)),
  viewId: v.optional(v.unknown()),
  deliveryId: maybe(IdSchema),
  rating: maybe(v.number()),
  issue: maybe(v.enum(IssueType)),
  presentationMode: maybe(v.string()),
  runner: maybe(RunnerSchema),
});

/** The launch properties. */
export type DeliveryInitData = v.InferOutput<typeof DeliveryInitDataSchema>;

/** Only a feedback launch has a rating. 0 is a rating. */
export const launchRating = ({ rating, state }: DeliveryInitData, whenMissing: number): number =>
  state === DeliveryInitState.DeliveryFeedback ? (rating ?? whenMissing) : FALLBACK_DELIVERY_RATING;

export const getInitialRoute = ({ issue, state }: DeliveryInitData, rating: number) => {
  if (state === DeliveryInitState.RunnerTipping) return DeliveryFeedbackRoute.DeliveryTipping;
  if (rating === POSITIVE_DELIVERY_RATING) return DeliveryFeedbackRoute.PositiveRating;
  return issue ? IssueReportingRoute.ArticleSelection : IssueReportingRoute.IssueSelection;
};
