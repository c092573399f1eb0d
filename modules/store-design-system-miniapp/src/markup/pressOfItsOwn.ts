import type { ZMLAction } from 'lumtor-store-core';
import { isModifyCartAction } from 'lumtor-store-design-system';

/** How often each operation of a document was pressed, by its id. */
const presses = new Map<string, number>();

/**
 * A document says the same at every press, but to the cart an operation that comes again takes
 * itself back. So each repetition has an id of its own, which the service hears and answers with.
 */
export const pressOfItsOwn = (action: ZMLAction): ZMLAction => {
  if (!isModifyCartAction(action)) return action;
  const { operationId } = action;
  const turn = (presses.get(operationId) ?? 0) + 1;
  presses.set(operationId, turn);
  if (turn === 1) return action;

  const repetition = JSON.stringify(action, (name, value) =>
    name === 'operationId' && value === operationId ? `${operationId}-${turn}` : value,
  );
  return JSON.parse(repetition) as ZMLAction;
};
