import {
  isPlainObject,
  type ZMLAction,
  type ZMLActionModifyCart,
  ZMLActionType,
} from 'lumtor-store-core';
import { getZMLActionHash } from './getZMLActionHash';

export const isModifyCartAction = (action?: ZMLAction): action is ZMLActionModifyCart =>
  action?.actionType === ZMLActionType.ModifyCart;

/** The `pressKey` of every control that adds this product, since a stepper replaces an "Add" button. */
export const getAddKey = (sellingUnitId: string): string => `add ${sellingUnitId}`;

/** Payloads are sent in snake_case, so a document may use either spelling. */
const operationIdKeys = new Set(['operationId', 'operation_id']);

/** Not a JSON round trip, which would drop the callbacks in a page's actions. */
const replaceOperationId = (value: unknown, from: string, to: string): unknown => {
  if (Array.isArray(value)) return value.map((item) => replaceOperationId(item, from, to));
  if (!isPlainObject(value)) return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, field]) => [
      key,
      operationIdKeys.has(key) && field === from ? to : replaceOperationId(field, from, to),
    ]),
  );
};

/**
 * The default debounce key is a hash of the action, which a new operation id would change. Keeping
 * the hash of the document's own action lets the presses of a burst still replace each other.
 */
const keepDebounceKeys = (action: ZMLAction, original: ZMLAction): ZMLAction => {
  if (action === original) return action;
  const { debounce, onNext } = action;
  return {
    ...action,
    ...(debounce && { debounce: { ...debounce, key: debounce.key || getZMLActionHash(original) } }),
    ...(onNext && original.onNext && { onNext: keepDebounceKeys(onNext, original.onNext) }),
  };
};

const pressCounts = new Map<string, number>();

const numberRepeats = (action: ZMLAction): ZMLAction => {
  const onNext = action.onNext && numberRepeats(action.onNext);
  const result = onNext === action.onNext ? action : { ...action, onNext };
  if (!isModifyCartAction(result)) return result;

  const { operationId } = result;
  const count = (pressCounts.get(operationId) ?? 0) + 1;
  pressCounts.set(operationId, count);
  return count === 1
    ? result
    : (replaceOperationId(result, operationId, `${operationId}-${count}`) as ZMLAction);
};

/**
 * A document has one `operationId` for all presses of a button, but the cart store treats a
 * repeated id as cancelling the pending operation. This numbers the repeats, in the MODIFY_CART
 * action and in its follow-up requests, so that the server confirms each press by its own id.
 */
export const withUniqueOperationId = (action: ZMLAction): ZMLAction =>
  keepDebounceKeys(numberRepeats(action), action);
