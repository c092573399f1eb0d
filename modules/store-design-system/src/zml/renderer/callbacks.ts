import { isFunction, type ZMLAction, type ZMLPress } from 'lumtor-store-core';
import type { Drawing } from './Drawing';

/** For fields in which code that embeds the renderer may put a function of its own. */
export const pressOf =
  (field: ZMLPress | undefined, { onAction }: Drawing) =>
  (): void => {
    if (isFunction(field)) field();
    else if (field) onAction(field);
  };

export const actionOf =
  (field: ZMLAction | undefined, { onAction }: Drawing) =>
  (): void => {
    if (field) onAction(field);
  };

/** For fields that take functions only: an action from a document counts for nothing there. */
export const functionOf = <Field>(field: Field | undefined): Field | undefined =>
  isFunction(field) ? field : undefined;
