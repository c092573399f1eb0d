import { type AnalyticsRecord, SchemaUrl } from 'lumtor-store-app-kit';
import { getStartIndex } from 'lumtor-store-gifts';
import type { GiftPick } from './campaignSlice';

export enum ScreenName {
  GiftingGame = 'gifting_game',
}

export const giftCampaignContext = (userCampaignId: string): AnalyticsRecord => ({
  schema: SchemaUrl.GiftCampaign,
  data: { campaign_id: userCampaignId },
});

export const giftSelectionContext = ({
  articleId,
  campaign,
  viewedGifts,
}: GiftPick): AnalyticsRecord => {
  const articleIds = campaign.articles.map(({ id }) => id);
  return {
    schema: SchemaUrl.GiftSelection,
    data: {
      article_id: articleId,
      article_list: articleIds,
      default_article_id: articleIds[getStartIndex(articleIds.length)],
      has_viewed_gifts: viewedGifts,
    },
  };
};
