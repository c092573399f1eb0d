export type { DeliveryFeedbackArticle, DeliveryFeedbackPayload } from './DeliveryRepositoryImpl';
export { DeliveryRepositoryProviderImpl } from './DeliveryRepositoryProviderImpl';
export {
  type ArticleFeedbackClassification,
  countedOrderLines,
  type Delivery,
  DeliveryFeedbackReason,
  DeliveryFeedbackResolution,
  DeliverySchema,
  type Id,
  IdSchema,
  IssueType,
  type Runner,
  RunnerSchema,
  recordedIssues,
  type Tip,
  type TipConfig,
} from './schemas';
