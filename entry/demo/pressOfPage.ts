import { CartOperationType, CartRepository, type ZMLAction } from 'lumtor-store-core';
import { isModifyCartAction } from 'lumtor-store-design-system';

let lastPress = 0;

/**
 * A document says the same at every press. A page makes each press one of its own: its operation
 * has a new id, or a quick second press would cancel the first, and the server hears how many
 * units the customer wants in the end, since only the last press of a burst reaches it.
 */
export const pressOfPage = (action: ZMLAction): ZMLAction => {
  if (!isModifyCartAction(action)) return action;
  const [operation] = action.operations;
  if (!operation) return action;

  const operationId = `press-${++lastPress}`;
  const { quantity, sellingUnitId, type } = operation;
  const held = CartRepository.getInstance().getSellingUnitQuantity(sellingUnitId);
  const wanted = type === CartOperationType.Add ? held + quantity : Math.max(held - quantity, 0);
  return {
    ...action,
    operationId,
    onNext: action.onNext && {
      ...action.onNext,
      debounce: { key: sellingUnitId, delay: 500 },
      payload: { operationId, sellingUnitId, quantity: wanted },
    },
  } as ZMLAction;
};
