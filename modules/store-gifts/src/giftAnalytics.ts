/*
 * Builds the analytics records that describe a gift campaign and a pick made in it.
 */
import { type AnalyticsRecord, SchemaUrl } from 'lumtor-store-app-kit';
import { type GiftArticle, type GiftId, getStartIndex } from './gifts';

/** A wave of the waitlist counts as a campaign too. */
export const giftCampaignContext = (campaignId: GiftId): AnalyticsRecord => ({
  schema: SchemaUrl.GiftCampaign,
  data: { campaign_id: campaignId },
});

/**
 * The default is the gift that the carousel opens on: index 1 of four. An empty list has none, so
 * its default is undefined.
 */
export const giftSelectionContext = (
  articles: readonly GiftArticle[],
  pickedArticleId: GiftId,
  hasViewedAllGifts: boolean,
): AnalyticsRecord => ({
  schema: SchemaUrl.GiftSelection,
  data: {
    article_id: pickedArticleId,
    article_list: articles.map(({ id }) => id),
    default_article_id: articles[getStartIndex(articles.length)]?.id,
    has_viewed_gifts: hasViewedAllGifts,
  },
});
