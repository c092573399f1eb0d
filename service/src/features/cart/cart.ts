import type { ApiRequest } from '../../http';
import { defineCustomerState } from '../../state';
import { availabilityOf, findProduct, type Product } from '../products';

export interface CartUnit {
  quantity: number;
  contexts: { quantity: number; details: unknown[] }[];
}

/** By selling unit id. */
export const getCart = defineCustomerState(() => new Map<string, CartUnit>());

export function cartResponse(request: ApiRequest) {
  const units = [...getCart(request)].flatMap(([id, unit]) => {
    const product = findProduct(id);
    return product ? [{ id, unit, product }] : [];
  });
  const total = (price: (product: Product) => number) =>
    units.reduce((sum, { unit, product }) => sum + unit.quantity * price(product), 0);
  return {
    sellingUnits: Object.fromEntries(
      units.map(({ id, unit, product }) => [
        id,
        {
          quantity: unit.quantity,
          availabilityStatus: availabilityOf(product, request.language),
          ...(unit.contexts.length > 0 && { contexts: unit.contexts }),
        },
      ]),
    ),
    sellingUnitsTotalPrice: total(({ price }) => price),
    checkoutTotalPrice: total(({ price, deposit }) => price + deposit),
    generatedAt: request.nextTimestamp(),
  };
}

/** Units added with the same context details are counted together. */
function changeContexts(unit: CartUnit, change: number, details: unknown[]): void {
  if (details.length === 0) return;
  const key = (list: unknown[]) =>
    JSON.stringify(list.map((entry) => JSON.stringify(entry)).sort());
  const same = unit.contexts.find((entry) => key(entry.details) === key(details));
  if (same) same.quantity += change;
  else if (change > 0) unit.contexts.push({ quantity: change, details });
  unit.contexts = unit.contexts.filter(({ quantity }) => quantity > 0);
}

export function changeQuantity(
  cart: Map<string, CartUnit>,
  id: string,
  change: number,
  details: unknown[],
): void {
  const unit = cart.get(id) ?? { quantity: 0, contexts: [] };
  unit.quantity += change;
  changeContexts(unit, change, details);
  if (unit.quantity > 0) cart.set(id, unit);
  else cart.delete(id);
}
