import type { Product } from '../data/products';

/** Changes the cart at once. The service hears of every press: each says "one more", or one less. */
export const pressCart = (type: 'ADD' | 'REMOVE', id: string, { price, deposit }: Product) => {
  const operationId = `${type.toLowerCase()}-${id}`;
  const operation = { type, sellingUnitId: id, quantity: 1 };
  return {
    actionType: 'MODIFY_CART',
    operationId,
    operations: [{ ...operation, sellingUnitPrice: price, deposit }],
    onNext: {
      actionType: 'URL',
      path: 'cart/modify',
      payload: { operationId, operations: [operation] },
    },
  };
};
