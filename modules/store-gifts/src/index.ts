export { GiftArticleCard } from './GiftArticleCard';
export { GiftRepositoryProviderImpl } from './GiftRepositoryImpl';
export { GiftSelection } from './GiftSelection';
export { giftCampaignContext, giftSelectionContext } from './giftAnalytics';
export {
  type GiftArticle,
  GiftArticleSchema,
  type GiftId,
  GiftIdSchema,
  type UserGiftCampaign,
} from './gifts';
