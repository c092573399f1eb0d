import type { ApiRequest } from '../../http';
import type { Localized } from '../../language';
import { type Bundle, bundles, findProduct, type Product, promotions } from '../products';
import { type Cart, getCart, recipeIdOf } from './cart';
import { deliverySlots, minimumOrderValue } from './deliveries';

export interface LineArticle {
  product: Product;
  quantity: number;
  /** How many of those units are free replacements. */
  freeQuantity?: number;
  contexts: unknown[];
}

/** All amounts are in cents. Unavailable articles cost nothing. */
export interface OrderLine {
  id: string;
  recipeId?: string;
  bundle?: Bundle;
  articles: LineArticle[];
  /** Before promotions. */
  regularPrice: number;
  price: number;
}

const bagDeposit = 39;
const articlesPerBag = 12;

const eveningFee: Localized = {
  de: 'Abendlieferung',
  en: 'Evening delivery',
  fr: 'Livraison en soirée',
  nl: 'Avondbezorging',
};

const sum = <T>(items: readonly T[], value: (item: T) => number) =>
  items.reduce((total, item) => total + value(item), 0);

const isAvailable = ({ product }: LineArticle) => !product.unavailable;

function articlePrice({ freeQuantity = 0, product, quantity }: LineArticle): number {
  const charged = quantity - freeQuantity;
  const oneFreeIn = promotions[product.id]?.oneFreeIn;
  return product.price * (charged - (oneFreeIn ? Math.floor(charged / oneFreeIn) : 0));
}

function toLine(key: string, articles: LineArticle[], recipeId?: string, bundle?: Bundle) {
  const charged = articles.filter(isAvailable);
  const sets = Math.min(...articles.map((each) => (isAvailable(each) ? each.quantity : 0)));
  return {
    // No underscores: the basket joins the ids of merged rows with one.
    id: ['line', recipeId, key].filter(Boolean).join('-'),
    recipeId,
    bundle,
    articles,
    regularPrice: sum(
      charged,
      ({ product, quantity }) => (promotions[product.id]?.oldPrice ?? product.price) * quantity,
    ),
    price: Math.max(sum(charged, articlePrice) - sets * (bundle?.discount ?? 0), 0),
  };
}

/** Splits the units into those of each recipe and, under `undefined`, the rest. */
function articlesByRecipe({ freeUnits, units }: Cart) {
  const groups = new Map<string | undefined, LineArticle[]>();
  const add = (recipeId: string | undefined, article: LineArticle) => {
    const group = groups.get(recipeId) ?? [];
    const same = group.find(({ product }) => product === article.product);
    if (same) same.quantity += article.quantity;
    else if (article.quantity > 0) groups.set(recipeId, [...group, article]);
  };
  for (const [id, unit] of units) {
    const product = findProduct(id);
    if (!product) continue;
    const ofRecipes = unit.contexts.filter(({ details }) => recipeIdOf(details));
    for (const { quantity, details } of ofRecipes) {
      add(recipeIdOf(details), { product, quantity, contexts: details });
    }
    const rest = unit.quantity - sum(ofRecipes, ({ quantity }) => quantity);
    add(undefined, {
      product,
      quantity: rest,
      freeQuantity: Math.min(freeUnits.get(id) ?? 0, rest),
      contexts: unit.contexts.find((entry) => !ofRecipes.includes(entry))?.details ?? [],
    });
  }
  return groups;
}

/** One line per article. A complete bundle takes the place of its first article. */
export function orderLines(cart: Cart): OrderLine[] {
  return [...articlesByRecipe(cart)].flatMap(([recipeId, articles]) =>
    articles.flatMap((article) => {
      const { id } = article.product;
      const bundle = bundles.find(({ productIds }) => productIds.includes(id));
      const members = articles.filter(({ product }) => bundle?.productIds.includes(product.id));
      if (members.length !== bundle?.productIds.length) return toLine(id, [article], recipeId);
      return article === members[0] ? toLine(bundle.id, members, recipeId, bundle) : [];
    }),
  );
}

function bottleDeposits(articles: LineArticle[]) {
  const counts = new Map<number, number>();
  for (const { product, quantity } of articles) {
    if (product.deposit) counts.set(product.deposit, (counts.get(product.deposit) ?? 0) + quantity);
  }
  return [...counts].map(([value, count]) => ({ type: 'DEFAULT', value, count }));
}

/** The one source of the cart's amounts, in cents. Bags and fees come with the chosen slot. */
export function priceCart(request: ApiRequest) {
  const cart = getCart(request);
  const lines = orderLines(cart);
  const charged = lines.flatMap(({ articles }) => articles).filter(isAvailable);
  const slot = deliverySlots(request).find(({ slotId }) => slotId === cart.slotId);

  const bags = slot ? Math.ceil(sum(charged, ({ quantity }) => quantity) / articlesPerBag) : 0;
  const deposits = [
    ...(bags > 0 ? [{ type: 'BAG', value: bagDeposit, count: bags }] : []),
    ...bottleDeposits(charged),
  ];
  const name = eveningFee[request.language];
  const fees =
    slot?.fee && charged.length > 0
      ? [{ name, amount: slot.fee, type: 'DELIVERY', deeplink: 'delivery-slots' }]
      : [];

  const subtotal = sum(lines, ({ price }) => price);
  const totalDeposit = sum(deposits, ({ value, count }) => value * count);
  return {
    lines,
    slot,
    subtotal,
    savings: sum(lines, ({ regularPrice }) => regularPrice) - subtotal,
    deposits,
    totalDeposit,
    fees,
    total: subtotal + totalDeposit + sum(fees, ({ amount }) => amount),
    minimumOrderValue: slot?.minimumOrderValue ?? minimumOrderValue,
  };
}
