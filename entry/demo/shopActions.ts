/*
 * Tells the design system where the actions of a document go, and prepares cart actions for
 * sending. `debounceCartAction` has to run before an action is handled, since it works out the
 * final quantity from what the cart holds at that moment.
 */
import { ShoppingApi, ShoppingBridge } from 'lumtor-store-basket';
import { CartOperationType, CartRepository, type ZMLAction } from 'lumtor-store-core';
import {
  clipboardUtils,
  isModifyCartAction,
  type ZMLActionDependencies,
} from 'lumtor-store-design-system';
import { hapticUtils } from 'lumtor-store-platform';

const host = ShoppingApi.events();
const articles = new ShoppingBridge();
const cart = CartRepository.getInstance();

/** Cart actions go to the cart store, the others to the host. */
export const shopActions: ZMLActionDependencies = {
  onAddAlternativeArticle: host.emitAddAlternativeArticle,
  // The design system passes an object around the contexts, while the bridge takes them directly.
  onAddArticle: (viewId, id, quantity, { contexts }) =>
    articles.addSellingUnit(viewId, id, quantity, contexts),
  onAddRecipeSection: host.emitAddRecipeSection,
  onAddToCalendar: host.emitOnAddToCalendar,
  onClearSearch: host.emitOnClearSearch,
  onCopy: clipboardUtils.copy,
  onHapticFeedback: hapticUtils.trigger,
  onHideSnackbar: host.emitOnHideSnackbar,
  onModifyCart: cart.modifyCart,
  onOpenDeeplink: host.emitOpenDeeplink,
  onPageDismiss: host.emitOnPageDismiss,
  onRefresh: host.emitOnRefresh,
  onRemoveArticle: (viewId, id, quantity, { contexts }) =>
    articles.removeSellingUnit(viewId, id, quantity, contexts),
  onSetCart: cart.setCart,
  onSetSelectedSlot: host.emitOnSetSelectedSlot,
  onShowSnackbar: host.emitOnShowSnackbar,
  onShowToast: host.emitOnShowToast,
};

/**
 * Debounces the request behind a cart action. Only the last press of a burst reaches the server,
 * so the request carries the absolute quantity instead of the change.
 */
export const debounceCartAction = (action: ZMLAction): ZMLAction => {
  if (!isModifyCartAction(action)) return action;
  // Only the first operation counts for the request; an action with an empty list is returned
  // unchanged.
  const [operation] = action.operations;
  if (!operation) return action;

  const { operationId } = action;
  const { quantity, sellingUnitId, type } = operation;
  const current = cart.getSellingUnitQuantity(sellingUnitId);
  // With 2 in the cart, adding 1 gives 3, and removing 3 gives 0 rather than -1.
  const target =
    type === CartOperationType.Add ? current + quantity : Math.max(current - quantity, 0);
  // Copies the action, so the document's own object stays as it was for the next press. The
  // debounce key is the selling unit, so quick presses on two different articles don't swallow
  // each other's request. An action without `onNext` gets none.
  return {
    ...action,
    onNext: action.onNext && {
      ...action.onNext,
      debounce: { key: sellingUnitId, delay: 500 },
      payload: { operationId, sellingUnitId, quantity: target },
    },
  } as ZMLAction;
};
