/*
 * Defines the states of the confirmation screen and derives them from the resolution of the
 * feedback.
 */
import { DeliveryFeedbackResolution } from '../../repositories';

export enum FeedbackConfirmationState {
  FreeInBasket = 'FREE_IN_BASKET',
  Happy = 'HAPPY',
  Refund = 'REFUND',
  Report = 'REPORT',
}

export const mapFeedbackResolutionToFeedbackConfirmationState = (resolution?: string) => {
  switch (resolution) {
    case DeliveryFeedbackResolution.FreeInBasket:
      return FeedbackConfirmationState.FreeInBasket;
    case DeliveryFeedbackResolution.Refund:
      return FeedbackConfirmationState.Refund;
    case DeliveryFeedbackResolution.Report:
      return FeedbackConfirmationState.Report;
    // Covers a missing resolution as well as any string without a case of its own.
    default:
      return FeedbackConfirmationState.Happy;
  }
};
