export { GiftArticleCard, type GiftArticleCardProps } from './GiftArticleCard';
export {
  GiftParams,
  GiftPath,
  GiftRepositoryImpl,
  GiftRepositoryProviderImpl,
  type GiftSelectionStatus,
} from './GiftRepositoryImpl';
export { GiftSelection, type GiftSelectionProps } from './GiftSelection';
export { giftCampaignContext, giftSelectionContext } from './giftAnalytics';
export { type GiftArticle, GiftArticleSchema, getStartIndex, type UserGiftCampaign } from './gifts';
