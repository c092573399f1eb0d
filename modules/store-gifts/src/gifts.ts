import { arrayOf, maybe } from 'lumtor-store-core';
import * as v from 'valibot';

/** The backend decides the type. Requests and analytics send the id back unchanged. */
export const GiftIdSchema = v.union([v.string(), v.number()]);

export type GiftId = v.InferOutput<typeof GiftIdSchema>;

export const GiftArticleSchema = v.looseObject({
  id: GiftIdSchema,
  name: v.string(),
  unitQuantity: maybe(v.string()),
  /** Without one, the card keeps showing the placeholder. */
  imageId: maybe(v.string()),
  /** True for the article that the customer has already picked. */
  selected: v.fallback(v.boolean(), false),
});

export type GiftArticle = v.InferOutput<typeof GiftArticleSchema>;

const GiftSelectorHeaderSchema = v.looseObject({
  title: maybe(v.string()),
  subtitle: maybe(v.string()),
});

export const UserGiftCampaignSchema = v.looseObject({
  userCampaignId: GiftIdSchema,
  articles: arrayOf(GiftArticleSchema),
  displayStyle: maybe(v.looseObject({ giftSelectorHeader: maybe(GiftSelectorHeaderSchema) })),
});

export type UserGiftCampaign = v.InferOutput<typeof UserGiftCampaignSchema>;

/** The gift that the carousel opens on: the middle one, or the left of the two middle ones. */
export const getStartIndex = (giftCount: number): number => Math.floor((giftCount - 1) / 2);
