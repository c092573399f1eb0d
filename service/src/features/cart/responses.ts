import type { ApiRequest } from '../../http';
import type { Language, Localized } from '../../language';
import { availabilityOf, findProduct, type Product, promotions, recipes } from '../products';
import { type Cart, getCart } from './cart';
import { deliverySlots, findOngoingDelivery, getOngoingDeliveries } from './deliveries';
import { type OrderLine, priceCart } from './priceCart';
import { promoProgress } from './promoProgress';

const texts = {
  recipes: { de: 'Deine Rezepte', en: 'Your recipes', fr: 'Vos recettes', nl: 'Je recepten' },
  recipe: { de: 'Rezept', en: 'Recipe', fr: 'Recette', nl: 'Recept' },
  of: { de: 'von', en: 'of', fr: 'sur', nl: 'van' },
  view: { de: 'Ansehen', en: 'View', fr: 'Voir', nl: 'Bekijk' },
} satisfies Record<string, Localized>;

/** The cart of `GET cart` and of the SET_CART action. */
export function cartResponse(request: ApiRequest) {
  const { subtotal, total } = priceCart(request);
  const sellingUnits = [...getCart(request).units].flatMap(([id, { quantity, contexts }]) => {
    const product = findProduct(id);
    if (!product) return [];
    const availabilityStatus = availabilityOf(product, request.language);
    return [[id, { quantity, availabilityStatus, ...(contexts.length > 0 && { contexts }) }]];
  });
  return {
    sellingUnits: Object.fromEntries(sellingUnits),
    sellingUnitsTotalPrice: subtotal,
    checkoutTotalPrice: total,
    generatedAt: request.nextTimestamp(),
  };
}

function unavailableDecorators(product: Product, language: Language) {
  const { label, deeplink, reason, replacements } = availabilityOf(product, language);
  if (!replacements) return [];
  return [
    {
      type: 'UNAVAILABLE',
      explanation: { shortExplanation: label },
      reason,
      replacements: replacements.map(({ sellingUnitId: id, imageId }) => ({ id, imageId })),
      deeplink,
    },
  ];
}

const freeLabel = (count: number): Localized => ({
  de: `${count} gratis`,
  en: `${count} free`,
  fr: count === 1 ? '1 offert' : `${count} offerts`,
  nl: `${count} gratis`,
});

function promotionLabel({ bundle, articles, price, regularPrice }: OrderLine) {
  const freeCount = articles.reduce((total, { freeQuantity = 0 }) => total + freeQuantity, 0);
  if (freeCount > 0) return freeLabel(freeCount);
  if (bundle) return price < regularPrice ? bundle.label : undefined;
  const promotion = promotions[articles[0]?.product.id ?? ''];
  // Labels such as "Organic" are for tiles only.
  return promotion?.oldPrice || promotion?.oneFreeIn ? promotion.label : undefined;
}

function priceDecorators(line: OrderLine) {
  if (line.price < line.regularPrice) return [{ type: 'PRICE', displayPrice: line.price }];
  // A multi-buy that saves nothing yet.
  return promotionLabel(line) ? [{ type: 'PRICE_STYLE', priceColor: 'RED1' }] : [];
}

/** "1 of 3", for an article whose units are spread over several lines. */
function splitCountDecorators(quantity: number, total: number | undefined, language: Language) {
  if (total === undefined || quantity >= total) return [];
  return [{ type: 'SPLIT_COUNT_LABEL', label: `${quantity} ${texts.of[language]} ${total}` }];
}

/** `cart` is absent for the lines of a placed order. */
export function toOrderLineResponse(line: OrderLine, language: Language, cart?: Cart) {
  const label = promotionLabel(line);
  return {
    id: line.id,
    displayPrice: line.regularPrice,
    decorators: [
      ...(label ? [{ type: 'PROMO', text: label[language] }] : []),
      ...priceDecorators(line),
      ...(line.recipeId ? [{ type: 'BASKET_GROUP', id: line.recipeId }] : []),
    ],
    items: line.articles.map(({ product, quantity, contexts }) => ({
      id: product.id,
      name: product.name[language],
      imageIds: [product.id],
      // Per unit, for the host's optimistic changes.
      price: product.unavailable ? 0 : product.price,
      regularPrice: product.unavailable ? 0 : (promotions[product.id]?.oldPrice ?? product.price),
      deposit: product.unavailable ? 0 : product.deposit,
      decorators: [
        { type: 'QUANTITY', quantity },
        { type: 'UNIT_QUANTITY', unitQuantityText: product.unit[language] },
        // The basket can only delete a bundle as a whole.
        ...(line.bundle ? [{ type: 'IMMUTABLE' }] : []),
        ...splitCountDecorators(quantity, cart?.units.get(product.id)?.quantity, language),
        ...unavailableDecorators(product, language),
      ],
      sellingUnitContextsForMutations: contexts,
      analyticsContexts: [],
    })),
  };
}

function basketSections(lines: OrderLine[], language: Language) {
  const groups = recipes
    .filter(({ id }) => lines.some(({ recipeId }) => recipeId === id))
    .map(({ id, name, imageId, minutes }) => ({
      id,
      preTitle: texts.recipe[language],
      title: name[language],
      subtitle: `${minutes} min`,
      imageId,
      button: { text: texts.view[language], deeplink: `page/recipe-ingredients?id=${id}` },
    }));
  return groups.length > 0 ? [{ title: texts.recipes[language], groups }] : [];
}

/** The cart as the host passes it to the mini-apps. */
export function cartDetails(request: ApiRequest) {
  const { language } = request;
  const cart = getCart(request);
  const priced = priceCart(request);
  const slots = deliverySlots(request);
  const delivery = findOngoingDelivery(request, cart.slotId);
  const ongoingDeliveries = getOngoingDeliveries(request);

  const decoratorOverrides: Record<string, { type: string; quantity: number }[]> = {};
  for (const [id, { quantity }] of cart.units) {
    decoratorOverrides[id] = [{ type: 'QUANTITY', quantity }];
  }
  for (const [id, quantity] of Object.entries(delivery?.quantities ?? {})) {
    const ordered = { type: 'ORDERED_QUANTITY', quantity };
    decoratorOverrides[id] = [...(decoratorOverrides[id] ?? []), ordered];
  }

  return {
    items: priced.lines.map((line) => toOrderLineResponse(line, language, cart)),
    decoratorOverrides,
    basketSections: basketSections(priced.lines, language),
    checkoutTotalPrice: priced.total,
    totalSavings: priced.savings,
    totalDeposit: priced.totalDeposit,
    depositBreakdown: priced.deposits,
    fees: priced.fees,
    mts: cart.revision,
    deliverySlots: slots,
    selectedSlot: priced.slot
      ? { slotId: priced.slot.slotId, state: delivery ? 'ACTIVE' : 'EXPLICIT' }
      : { slotId: slots.find(({ isAvailable }) => isAvailable)?.slotId, state: 'IMPLICIT' },
    promoProgress: promoProgress(cart, priced.lines, language),
    // For the basket's launch properties.
    ongoingDeliveries: ongoingDeliveries.map(({ deliveryId, slotId }) => ({ deliveryId, slotId })),
    isZeroOrderUser: request.customer.totalDeliveries + ongoingDeliveries.length === 0,
  };
}
