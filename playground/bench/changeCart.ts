import { CartRepository, type ZMLAction } from 'lumtor-store-core';

let presses = 0;

/** The network would blur the figures: a press changes the cart, and nobody else hears of it. */
export const changeCart = (action: ZMLAction): void => {
  if (action.actionType !== 'MODIFY_CART') return;
  presses += 1;
  CartRepository.getInstance().modifyCart(action.operations, `press-${presses}`);
};
