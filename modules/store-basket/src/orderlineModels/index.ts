export {
  getAccessibilityLabelForPriceWithLocale,
  getDeletionProps,
  resolveOrderLineAccessibilityProps,
} from './accessibility';
export {
  triggerArticleInteractionHapticFeedback,
  triggerUnavailableArticleHapticFeedback,
} from './haptics';
export {
  getDecorator,
  getUnavailabilitySubtitle,
  mapArticleIssueRefundToViewModel,
  mapBundleOrderlineToViewModel,
  mapOrderlineToViewModel,
  mapUnavailableOrderlineToViewModel,
} from './mappers';
export { CharacteristicType, LabelDecoratorTypes, LabelViewType, TierType } from './productLabels';
export {
  ArticleIssueRefundReason,
  type BundleOrderlineViewModel,
  isBundleOrderlineViewModel,
  isOrderlineViewModel,
  isSubstitutionOrderlineViewModel,
  type OrderlineViewModel,
  type SubstitutionOrderlineViewModel,
} from './viewModels';
