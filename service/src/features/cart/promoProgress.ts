import type { Language, Localized } from '../../language';
import { bundles, findProduct, promotions } from '../products';
import type { Cart } from './cart';
import type { OrderLine } from './priceCart';

const viewOffer: Localized = {
  de: 'Zum Angebot',
  en: 'View the offer',
  fr: 'Voir l’offre',
  nl: 'Bekijk de actie',
};

/** The progress of the promotion that the last changed product is part of, if any. */
export function promoProgress({ lastChange }: Cart, lines: OrderLine[], language: Language) {
  const product = lastChange && findProduct(lastChange.productId);
  if (!product) return undefined;
  const { recipeId } = lastChange;
  const articles = lines
    .filter((line) => line.recipeId === recipeId)
    .flatMap((line) => line.articles);
  const quantityOf = (id: string) =>
    articles.find((article) => article.product.id === id)?.quantity ?? 0;
  const common = (promotionId: string) => ({
    promotionId,
    button: { text: viewOffer[language], deeplink: `page/offer-products?id=${promotionId}` },
    lastProductContext: recipeId && { type: 'RECIPE', recipeId },
  });

  const bundle = bundles.find(
    ({ productIds }) =>
      productIds.includes(product.id) && productIds.every((id) => !findProduct(id)?.unavailable),
  );
  if (bundle?.productIds.some(quantityOf)) {
    return {
      ...common(bundle.id),
      type: 'BUNDLE',
      label: bundle.label[language],
      description: bundle.name[language],
      total: bundle.productIds.length,
      productIds: bundle.productIds.filter(quantityOf),
      bundleProducts: bundle.productIds.map((id) => ({ id, imageId: id })),
      completedSavings: bundle.discount * Math.min(...bundle.productIds.map(quantityOf)),
    };
  }

  const { label, oneFreeIn: total } = promotions[product.id] ?? {};
  const quantity = quantityOf(product.id);
  if (!total || quantity === 0) return undefined;
  // After a complete set, the next unit starts another.
  const counted = ((quantity - 1) % total) + 1;
  return {
    ...common(product.id),
    // A new id makes the app rebuild its blocks.
    promotionId: `${product.id}-${Math.ceil(quantity / total)}`,
    type: 'MULTI_BUY',
    label: label?.[language],
    total,
    productIds: Array<string>(counted).fill(product.id),
    completedSavings: counted === total ? product.price * (quantity / total) : 0,
  };
}
