/*
 * Turns a confirmed cart into the data that the promotion card shows. The cart's progress is
 * validated first, then its products are matched with the order lines and placed into blocks.
 * Given the previous data, the blocks are updated rather than rebuilt as long as the same
 * promotion continues, so earlier products can keep their place.
 */
import {
  LastProductContextType,
  type LegacyCart,
  type LegacyOrderLine,
  maybe,
  maybeString,
  PromoType,
  parseOrThrow,
} from 'lumtor-store-core';
import * as v from 'valibot';
import {
  createBundleProductsBlockArray,
  createProductsBlockArray,
  type PromoProductBlock,
  updateBundleProductsBlockArray,
  updateProductsBlockArray,
} from './productBlocks';

/** `total` is a number of blocks to allocate, so an absurd one must not get through. */
const MAX_TOTAL = 1000;

/**
 * `total` and `productIds` are required, and a wrong value there rejects the whole progress. A bad
 * `imageId` in a bundle only costs that product its image id.
 */
const PromoProgress = v.object({
  promotionId: maybe(v.union([v.string(), v.number()])),
  type: maybeString,
  label: maybeString,
  description: maybeString,
  total: v.pipe(v.number(), v.integer(), v.minValue(0), v.maxValue(MAX_TOTAL)),
  productIds: v.array(v.string()),
  bundleProducts: maybe(v.array(v.object({ id: v.string(), imageId: v.fallback(v.string(), '') }))),
  completedSavings: maybe(v.number()),
  button: maybe(v.object({ text: v.string(), deeplink: v.string() })),
  lastProductContext: maybe(v.object({ type: v.string(), recipeId: maybeString })),
});

type PromoProgress = v.InferOutput<typeof PromoProgress>;

export interface BundleCloudData extends PromoProgress {
  /** The latest product came from the very recipe that the button opens. */
  hideNavigateToPromoDetails: boolean;
  /** The number of order lines in the cart. */
  orderArticles: number;
  /** Highest ranking first. */
  promoProductBlocks: PromoProductBlock[];
}

/**
 * More products than needed also complete a promotion, and a total of 0 is complete from the
 * start.
 */
export const isPromotionComplete = ({ productIds, total }: PromoProgress) =>
  productIds.length >= total;

/**
 * The comparison is strict and ids are not converted, so 1 and '1' are different promotions.
 */
export const checkPreviousPromotionMatch = (progress: PromoProgress, previous: BundleCloudData) =>
  previous.promotionId === progress.promotionId;

/** A line was added after the promotion had been completed, which starts it over. */
export const checkProductRemovalAfterCompletingPromotion = (
  previous: BundleCloudData,
  orderLines: LegacyOrderLine[],
) => Boolean(previous.completedSavings) && orderLines.length > previous.orderArticles;

/**
 * For 'recipe;id=123' the part after `id=` is '123'. The check for undefined matters because a
 * link without `id=` also yields undefined and would otherwise match a missing recipe id.
 */
const opensRecipeOfLastProduct = ({ button, lastProductContext }: PromoProgress) =>
  lastProductContext?.type === LastProductContextType.Recipe &&
  lastProductContext.recipeId !== undefined &&
  lastProductContext.recipeId === button?.deeplink.split('id=')[1];

const getBlocks = (progress: PromoProgress, lines: LegacyOrderLine[], last?: BundleCloudData) => {
  const articles = lines.flatMap(({ items }) => items);
  // Repeated ids stay separate entries, so one product can fill two blocks. A product without a
  // matching article gets an empty image id.
  const products = progress.productIds.map((id) => ({
    id,
    imageId: articles.find((article) => article.id === id)?.imageIds?.[0] ?? '',
  }));
  const previous = last && checkPreviousPromotionMatch(progress, last) ? last : undefined;

  // A bundle without its product list falls through to plain slots. With the list, the blocks come
  // from its products instead of `total`, and a line added after completion does not start them
  // over.
  if (progress.type === PromoType.Bundle && progress.bundleProducts) {
    return previous
      ? updateBundleProductsBlockArray(previous.promoProductBlocks, products)
      : createBundleProductsBlockArray(progress.bundleProducts, products);
  }
  // If the previous cart had savings of 50 and 3 lines, a cart with 4 lines gets new blocks. With
  // 3 lines or fewer, or savings of 0, the old blocks are updated.
  return previous && !checkProductRemovalAfterCompletingPromotion(previous, lines)
    ? updateProductsBlockArray(previous.promoProductBlocks, products)
    : createProductsBlockArray(progress.total, products);
};

/** Throws if the cart's `promoProgress` is malformed. */
export const toBundleCloudData = (
  { items = [], promoProgress }: LegacyCart,
  previous?: BundleCloudData,
): BundleCloudData => {
  const progress = parseOrThrow(PromoProgress, promoProgress, 'promoProgress');
  // The blocks are stored in sorted order, and that is the order the next update receives.
  return {
    ...progress,
    hideNavigateToPromoDetails: opensRecipeOfLastProduct(progress),
    orderArticles: items.length,
    promoProductBlocks: getBlocks(progress, items, previous).sort(
      (a, b) => b.rankingOrder - a.rankingOrder,
    ),
  };
};
