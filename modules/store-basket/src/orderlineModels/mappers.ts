/*
 * Maps legacy order lines and article refunds to the view models that the rows draw. Much of a row
 * is read from decorators, optional typed extras on a line or on its articles. For an available
 * row, the line supplies the price and the article the quantity and texts. Refunds take another
 * path: their article is looked up by id and their amount comes from the refund itself.
 */
import { type AnalyticsRecord, SchemaUrl } from 'lumtor-store-app-kit';
import {
  convertKeysToSnakeCase,
  type Decorator,
  DecoratorType,
  getOrderArticleQuantity,
  type LegacyOrderArticle,
  type LegacyOrderLine,
} from 'lumtor-store-core';
import { colorFromZML, removeMarkdownTags } from 'lumtor-store-design-system';
import { getShoppingDecorator } from '../cartMapping';
import {
  ArticleIssueRefundReason,
  type BundleOrderlineViewModel,
  type OrderlineViewModel,
  type SubstitutionOrderlineViewModel,
} from './viewModels';

/** The first decorator of the given type. */
export const getDecorator = <Type extends DecoratorType>(
  type: Type,
  decorators: readonly Decorator[] | undefined,
) => getShoppingDecorator(type, decorators ?? []);

/**
 * An empty text stays empty, without colour tags around nothing.
 */
const inGrey = (text: string) => text && `#(GREY3)${text}#(GREY3)`;

/**
 * A line without items stands in for its own article: the id is the line's, and the missing name
 * later becomes an empty title.
 */
const getFirstArticle = (line: LegacyOrderLine): LegacyOrderArticle =>
  line.items[0] ?? { id: line.id };

const getUnitQuantity = ({ decorators }: LegacyOrderArticle) =>
  getDecorator(DecoratorType.UnitQuantity, decorators)?.unitQuantityText ?? '';

const mapPrice = ({ decorators, displayPrice }: LegacyOrderLine) => {
  const promotionLabel = getDecorator(DecoratorType.Promo, decorators)?.text;
  const promoPrice = getDecorator(DecoratorType.Price, decorators)?.displayPrice;
  // The type check lets a promotional price of 0 count. With a `displayPrice` of 300 and a
  // promotion of 250, the row gets price 250, original price 300 and no `priceColor`.
  if (typeof promoPrice === 'number') {
    return { price: promoPrice, originalPrice: displayPrice, promotionLabel };
  }
  const priceColor = colorFromZML(getDecorator(DecoratorType.PriceStyle, decorators)?.priceColor);
  return { price: displayPrice, priceColor, promotionLabel };
};

/**
 * Shared by available and unavailable rows. It sets no price, which is why an unavailable row has
 * none.
 */
const mapArticle = (line: LegacyOrderLine, article: LegacyOrderArticle) => ({
  articleId: article.id,
  orderLineId: line.id,
  imageId: article.imageIds?.[0],
  title: article.name ?? '',
  quantity: getOrderArticleQuantity(article),
  analyticsContexts: convertKeysToSnakeCase<unknown>(
    article.analyticsContexts ?? [],
  ) as AnalyticsRecord[],
});

/**
 * Price and promotion are read from the line's decorators, but split count and `Immutable` from
 * the article's, so within one bundle some quantities can be fixed and others not.
 */
const mapAvailableArticle = (line: LegacyOrderLine, article: LegacyOrderArticle) => ({
  ...mapArticle(line, article),
  ...mapPrice(line),
  splitCountLabel: getDecorator(DecoratorType.SplitCountLabel, article.decorators)?.label,
  isQuantityMutable: !getDecorator(DecoratorType.Immutable, article.decorators),
  isUnavailable: false,
  hasAlternatives: false,
});

/** For a line with one article. */
export const mapOrderlineToViewModel = (line: LegacyOrderLine): OrderlineViewModel => {
  const article = getFirstArticle(line);
  return {
    ...mapAvailableArticle(line, article),
    subtitle: inGrey(getUnitQuantity(article)),
    contexts: article.sellingUnitContextsForMutations,
  };
};

/** For a line with several articles. Each of them carries the price of the whole line. */
export const mapBundleOrderlineToViewModel = (line: LegacyOrderLine): BundleOrderlineViewModel => ({
  bundleOrderlineId: line.id,
  orderLineViewModels: line.items.map((article) => ({
    ...mapAvailableArticle(line, article),
    subtitle: inGrey(getUnitQuantity(article)),
  })),
});

/** The first line of the reason, as rich text. */
export const getUnavailabilitySubtitle = ({ decorators }: LegacyOrderArticle): string => {
  const explanation = getDecorator(DecoratorType.Unavailable, decorators)?.explanation
    ?.shortExplanation;
  // Tags are removed before the split, so that a pair spanning two lines is not cut apart. An
  // explanation with the lines "Sold out" and "Back soon" gives a grey "Sold out".
  return explanation ? inGrey(removeMarkdownTags(explanation).split(/\r?\n/)[0] ?? '') : '';
};

export const mapUnavailableOrderlineToViewModel = (line: LegacyOrderLine): OrderlineViewModel => {
  const article = getFirstArticle(line);
  const unavailable = getDecorator(DecoratorType.Unavailable, article.decorators);
  // Without the decorator the row is still marked unavailable, with an empty subtitle and no
  // alternatives.
  const replacements = unavailable?.replacements ?? [];
  const base = mapArticle(line, article);
  // A replacement without an id counts for `hasAlternatives` but is left out of `product_ids`.
  return {
    ...base,
    subtitle: getUnavailabilitySubtitle(article),
    isQuantityMutable: false,
    isUnavailable: true,
    hasAlternatives: replacements.length > 0,
    alternativesPageDeeplink: unavailable?.deeplink,
    analyticsContexts: [
      ...base.analyticsContexts,
      {
        schema: SchemaUrl.Unavailability,
        data: {
          product_id: article.id,
          product_ids: replacements.map(({ id }) => id).filter(Boolean),
          reason: unavailable?.reason,
        },
      },
    ],
  };
};

/**
 * Describes an article independently of the order; a substitute has the same shape plus a
 * quantity.
 */
export interface RefundedArticle {
  articleId: string;
  name?: string;
  imageIds?: readonly string[];
}

export interface ArticleIssueRefund {
  /**
   * Finds the article and also becomes the `orderLineId` of the rows made from this refund.
   */
  articleId: string;
  /** In cents; shown with a minus sign. */
  amount: number;
  quantity: number;
  reason: ArticleIssueRefundReason;
  /**
   * Read just for the reason `ProductSubstituted`. Without it, such a refund gives a substitution
   * with the refunded row alone.
   */
  substitutions?: readonly (RefundedArticle & { quantity: number })[];
}

/** Returns undefined when neither the order nor `refundedArticles` has the article. */
export const mapArticleIssueRefundToViewModel = (
  refund: ArticleIssueRefund,
  orderLines: readonly LegacyOrderLine[],
  refundedArticles: readonly RefundedArticle[] = [],
): OrderlineViewModel | SubstitutionOrderlineViewModel | undefined => {
  const { articleId } = refund;
  // The order is searched first, by `id`; `refundedArticles` is the fallback and is matched by
  // `articleId`.
  const article =
    orderLines.flatMap(({ items }) => items).find(({ id }) => id === articleId) ??
    refundedArticles.find((refunded) => refunded.articleId === articleId);
  if (!article) return undefined;

  const toRow = (row: RefundedArticle & { quantity: number }): OrderlineViewModel => ({
    articleId: row.articleId,
    orderLineId: articleId,
    imageId: row.imageIds?.[0],
    title: row.name ?? '',
    subtitle: '',
    quantity: row.quantity,
    isQuantityMutable: false,
    isUnavailable: false,
    hasAlternatives: false,
    analyticsContexts: [],
  });
  // `articleId` is set after the spread because an article found in the order has its key in `id`,
  // and the quantity is the refunded one. The amount stays as given, such as 250, and
  // `isPriceNegative` carries the sign.
  const refunded: OrderlineViewModel = {
    ...toRow({ ...article, articleId, quantity: refund.quantity }),
    price: refund.amount,
    isPriceNegative: true,
    articleIssueReason: refund.reason,
  };
  if (refund.reason !== ArticleIssueRefundReason.ProductSubstituted) return refunded;
  return {
    substitutionOrderlineId: articleId,
    orderLineViewModels: [refunded, ...(refund.substitutions ?? []).map(toRow)],
  };
};
