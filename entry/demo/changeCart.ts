/*
 * Applies a press to the local cart first, then sends the same change to the service and takes
 * over the cart it answers with.
 */
import {
  type Cart,
  CartRepository,
  isRecord,
  RepositoryProviderImpl,
  SessionManager,
} from 'lumtor-store-core';
import type { Product } from './Product';

/**
 * Counts across all products, so no two presses share an operation id: `demo-1`, `demo-2` and so
 * on.
 */
let lastPress = 0;

const isCart = (value: unknown): value is Cart => isRecord(value) && isRecord(value.sellingUnits);

/** Shows the change at once; the service's cart settles it, when somebody is signed in. */
export const changeCart = (type: 'ADD' | 'REMOVE', { id, price, deposit }: Product): void => {
  const cart = CartRepository.getInstance();
  const operationId = `demo-${++lastPress}`;
  const operation = { type, sellingUnitId: id, quantity: 1, sellingUnitPrice: price, deposit };
  cart.modifyCart([operation], operationId);

  // Without a token the change stays local and no request is made.
  if (!SessionManager.getInstance().getNetworkSession()?.token) return;
  RepositoryProviderImpl.getInstance()
    .asyncZMLRepository.executeZMLAction('cart/modify', {
      operationId,
      operations: [{ type, sellingUnitId: id, quantity: 1 }],
    })
    .subscribe({
      next: (answer) => {
        // Passing the same id again ties the answer to the press that caused it.
        if (isRecord(answer) && isCart(answer.cart)) cart.setCart(answer.cart, operationId);
      },
      error: (failure) => console.warn('The service did not take the change', failure),
    });
};
