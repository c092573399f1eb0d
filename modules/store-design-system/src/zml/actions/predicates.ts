import {
  EventActionType,
  type ZMLAction,
  type ZMLActionModifyCart,
  ZMLActionType,
  type ZMLEvent,
  type ZMLSellingUnitMutationEvent,
} from 'lumtor-store-core';

export const isModifyCartAction = (action?: ZMLAction): action is ZMLActionModifyCart =>
  action?.actionType === ZMLActionType.ModifyCart;

/** Takes the event that an "EVENT" action holds, not the action. */
export const isSellingUnitMutationEvent = (
  event?: ZMLEvent,
): event is ZMLSellingUnitMutationEvent => event?.type === EventActionType.SellingUnitMutation;
