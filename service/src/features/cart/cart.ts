import { isRecord } from '../../http';
import { defineCustomerState, type HasState } from '../../state';
import { findRecipe } from '../products';

/** The part of a request that identifies a cart. */
export type CartOwner = HasState & { customer: { id: string } };

export interface CartUnit {
  quantity: number;
  contexts: { quantity: number; details: unknown[] }[];
}

export interface Cart {
  /** By selling unit id. */
  units: Map<string, CartUnit>;
  /** How many units cost nothing, by selling unit id. They replace reported articles. */
  freeUnits: Map<string, number>;
  /** Increases with every change. */
  revision: number;
  /** The slot that the customer chose. */
  slotId?: string;
  /** Decides which promotion's progress is reported. */
  lastChange?: { productId: string; recipeId?: string };
}

export const getCart = defineCustomerState(
  (): Cart => ({ units: new Map(), freeUnits: new Map(), revision: 0 }),
);

/** The recipe that a list of context details names, if any. */
export const recipeIdOf = (details: unknown[]): string | undefined =>
  findRecipe(details.filter(isRecord).find(({ type }) => type === 'RECIPE')?.recipeId)?.id;

/** Units added with the same context details are counted together. */
function changeContexts(unit: CartUnit, change: number, details: unknown[]): void {
  const key = (list: unknown[]) =>
    JSON.stringify(list.map((entry) => JSON.stringify(entry)).sort());
  const same = unit.contexts.find((entry) => key(entry.details) === key(details));
  if (same) same.quantity = Math.max(same.quantity + change, 0);
  else if (change > 0 && details.length > 0) unit.contexts.push({ quantity: change, details });

  // A removal without a matching context leaves too many. Recipes keep their units longest.
  let excess = unit.contexts.reduce((sum, { quantity }) => sum + quantity, -unit.quantity);
  const isRecipe = (entry: { details: unknown[] }) => Number(Boolean(recipeIdOf(entry.details)));
  for (const entry of [...unit.contexts].sort((a, b) => isRecipe(a) - isRecipe(b))) {
    const removed = Math.min(Math.max(excess, 0), entry.quantity);
    entry.quantity -= removed;
    excess -= removed;
  }
  unit.contexts = unit.contexts.filter(({ quantity }) => quantity > 0);
}

export function changeQuantity(cart: Cart, id: string, change: number, details: unknown[] = []) {
  const unit = cart.units.get(id) ?? { quantity: 0, contexts: [] };
  unit.quantity += change;
  changeContexts(unit, change, details);
  if (unit.quantity > 0) cart.units.set(id, unit);
  else cart.units.delete(id);
  cart.revision += 1;
  cart.lastChange = { productId: id, recipeId: recipeIdOf(details) };
}

/** They stay free until the cart is ordered or cleared, even if they are removed and added again. */
export function addFreeUnits(cart: Cart, id: string, quantity: number): void {
  cart.freeUnits.set(id, (cart.freeUnits.get(id) ?? 0) + quantity);
  changeQuantity(cart, id, quantity);
  // A replacement is no progress in a promotion.
  cart.lastChange = undefined;
}

export function selectSlot(cart: Cart, slotId: string | undefined): void {
  cart.slotId = slotId;
  cart.revision += 1;
  cart.lastChange = undefined;
}

/** Keeps the chosen slot. */
export function clearCart(owner: CartOwner): void {
  const cart = getCart(owner);
  cart.units.clear();
  cart.freeUnits.clear();
  cart.revision += 1;
  cart.lastChange = undefined;
}
