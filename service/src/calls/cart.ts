/*
 * Answers the calls for the cart, the products and the delivery slots. Both forms of a cart change
 * are reduced to signed changes per product, checked together and then applied one by one to the
 * customer's map of units. The cart calls all end in the same answer, which is computed afresh
 * from that map and the product list, so no total is stored.
 */
import type { Language, Localized } from '../data/language';
import { type Product, products, productWithId } from '../data/products';
import { deliverySlots } from '../data/slots';
import { errorCodes } from '../errorCodes';
import { call, type Incoming } from '../http/call';
import { invalidData, Refusal } from '../http/refusal';
import {
  anything,
  camelCased,
  count,
  isRecord,
  type Kind,
  listOf,
  oneOf,
  optional,
  type Passed,
  record,
  text,
} from '../http/shape';
import type { CartUnit } from '../state';

const unavailable: Localized = {
  de: 'Nicht verfügbar',
  en: 'Not available',
  fr: 'Indisponible',
  nl: 'Niet beschikbaar',
};

function availabilityOf({ id, unavailable: why }: Product, language: Language) {
  if (!why) return { type: 'AVAILABLE' };
  return {
    type: 'UNAVAILABLE',
    label: unavailable[language],
    deeplink: `alternatives/${id}`,
    reason: why.reason,
    replacements: why.replacements.map((other) => ({ sellingUnitId: other, imageId: other })),
  };
}

/**
 * Stores a new map at first use, so callers may change the returned map in place and the change
 * lasts.
 */
function cartOf({ state, customer }: Incoming): Map<string, CartUnit> {
  const held = state.carts.get(customer.id) ?? new Map<string, CartUnit>();
  state.carts.set(customer.id, held);
  return held;
}

function cartAnswer(incoming: Incoming) {
  // Units without a product of that id are left out, of the list as well as of the totals.
  const units = [...cartOf(incoming)].flatMap(([id, unit]) => {
    const product = productWithId(id);
    return product ? [{ id, unit, product }] : [];
  });
  // Two units with a price of 100 and a deposit of 15 give a selling units total of 200 and a
  // checkout total of 230.
  const total = (price: (product: Product) => number) =>
    units.reduce((sum, { unit, product }) => sum + unit.quantity * price(product), 0);
  return {
    sellingUnits: Object.fromEntries(
      units.map(({ id, unit, product }) => [
        id,
        {
          quantity: unit.quantity,
          availabilityStatus: availabilityOf(product, incoming.language),
          ...(unit.contexts.length > 0 && { contexts: unit.contexts }),
        },
      ]),
    ),
    sellingUnitsTotalPrice: total(({ price }) => price),
    checkoutTotalPrice: total(({ price, deposit }) => price + deposit),
    generatedAt: incoming.stamp(),
  };
}

/** The customer's units under the same details are counted together. */
function moveContexts(unit: CartUnit, change: number, details: unknown[]): void {
  // A change without details moves the unit's own quantity alone, so the quantities of the
  // contexts need not add up to it.
  if (details.length === 0) return;
  // Entries are serialised and sorted, so the same details in another order give the same key. The
  // order of properties inside one entry still counts.
  const key = (list: unknown[]) =>
    JSON.stringify(list.map((entry) => JSON.stringify(entry)).sort());
  const same = unit.contexts.find((entry) => key(entry.details) === key(details));
  // Removing under details that are not held adds no entry, which keeps negative quantities out of
  // the list.
  if (same) same.quantity += change;
  else if (change > 0) unit.contexts.push({ quantity: change, details });
  unit.contexts = unit.contexts.filter(({ quantity }) => quantity > 0);
}

/**
 * A unit that drops to zero or below leaves the cart together with its contexts: with 2 held, a
 * change of -3 gives -1 and deletes the entry.
 */
function move(cart: Map<string, CartUnit>, id: string, change: number, details: unknown[]): void {
  const unit = cart.get(id) ?? { quantity: 0, contexts: [] };
  unit.quantity += change;
  moveContexts(unit, change, details);
  if (unit.quantity > 0) cart.set(id, unit);
  else cart.delete(id);
}

const operation = record({
  type: oneOf('ADD', 'REMOVE'),
  selling_unit_id: text,
  quantity: count,
  contexts: optional(listOf(anything)),
});

const operations = record({ operation_id: optional(text), operations: listOf(operation) });
const quantity = record({ operation_id: optional(text), selling_unit_id: text, quantity: count });
/**
 * The presence of "operations" picks the shape, so a body with a faulty list is refused as a list
 * and not tried as a single quantity.
 */
const modification: Kind<Passed<typeof operations> | Passed<typeof quantity>> = (value, name) =>
  isRecord(value) && 'operations' in value ? operations(value, name) : quantity(value, name);

/** Either a list of operations, or a product and the quantity that the cart shall then hold. */
function modifyCart(incoming: Incoming<Passed<typeof modification>>) {
  const { body } = incoming;
  const cart = cartOf(incoming);
  // The second form names a target, so the change is the difference from what the cart holds: with
  // 3 held, a quantity of 5 becomes +2 and a quantity of 0 becomes -3, which removes the unit.
  const changes =
    'operations' in body
      ? body.operations.map(({ type, selling_unit_id, quantity, contexts = [] }) => ({
          id: selling_unit_id,
          change: type === 'ADD' ? quantity : -quantity,
          details: contexts.map(camelCased),
        }))
      : [
          {
            id: body.selling_unit_id,
            change: body.quantity - (cart.get(body.selling_unit_id)?.quantity ?? 0),
            details: [],
          },
        ];
  // All or nothing: an unknown product must not leave half of the list applied.
  if (changes.some(({ id }) => !productWithId(id))) {
    throw invalidData(['selling_unit_id'], 'No such selling unit');
  }
  // The order matters because a quantity does not stay below zero. On an empty cart, adding 2 and
  // then removing 1 leaves 1, but removing 1 first does nothing and adding 2 then leaves 2.
  for (const { id, change, details } of changes) move(cart, id, change, details);
  return {
    actionType: 'SET_CART',
    cart: cartAnswer(incoming),
    ...(body.operation_id !== undefined && { operationId: body.operation_id }),
  };
}

function clearCart(incoming: Incoming) {
  cartOf(incoming).clear();
  const { body } = incoming;
  // This call declares no body shape, so the body may be anything and is tested before a field is
  // read.
  const operationId = isRecord(body) ? body.operation_id : undefined;
  return { actionType: 'SET_CART', cart: cartAnswer(incoming), operationId };
}

function productAnswer(product: Product, language: Language) {
  return {
    id: product.id,
    imageId: product.id,
    name: product.name[language],
    unitQuantity: product.unit[language],
    price: product.price,
    deposit: product.deposit,
    availabilityStatus: availabilityOf(product, language),
  };
}

export const cartCalls = [
  call('POST api/zml-actions/cart/modify', { body: modification }, modifyCart),
  call('POST api/zml-actions/cart/clear', {}, clearCart),
  call('GET api/cart', {}, cartAnswer),
  call('GET api/products', { access: 'anyone' }, ({ language }) =>
    products.map((product) => productAnswer(product, language)),
  ),
  call('GET api/products/:id', { access: 'anyone' }, ({ params, language }) => {
    const product = productWithId(params.id ?? '');
    if (!product) throw new Refusal(errorCodes.notFound, 'No such product');
    return productAnswer(product, language);
  }),
  call('GET api/delivery-slots', {}, ({ now }) => deliverySlots(now())),
];
