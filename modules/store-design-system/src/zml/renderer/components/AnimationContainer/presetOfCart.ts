import { CartRepository } from 'lumtor-store-core';

/** The names under which documents define how a tile's label container looks. */
export const presetOfCart = (sellingUnitId: string): string => {
  const cart = CartRepository.getInstance();
  const size = cart.getSellingUnitQuantity(sellingUnitId) > 0 ? 'COLLAPSED' : 'EXPANDED';
  return `${size}_${cart.isUnavailable(sellingUnitId) ? 'HIDDEN' : 'VISIBLE'}`;
};
