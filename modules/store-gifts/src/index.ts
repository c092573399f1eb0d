export { GiftArticleCard, type GiftArticleCardProps } from './GiftArticleCard';
export {
  GiftParams,
  GiftPath,
  GiftRepositoryImpl,
  GiftRepositoryProviderImpl,
  type GiftSelectionStatus,
} from './GiftRepositoryImpl';
export { GiftSelection, type GiftSelectionProps } from './GiftSelection';
export { type GiftArticle, GiftArticleSchema, getStartIndex, type UserGiftCampaign } from './gifts';
