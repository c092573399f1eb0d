/*
 * Tells the action handler of `ZMLView` what to do for each kind of request from a document.
 * Opening and dismissing become host events, cart changes go to the shared cart repository, and
 * haptics and copying go to utilities. The remaining entries do nothing, so those actions pass
 * without an effect or an error.
 */
import { CartRepository } from 'lumtor-store-core';
import { clipboardUtils, type ZMLActionDependencies } from 'lumtor-store-design-system';
import { hapticUtils } from 'lumtor-store-platform';
import { LumtorDesignSystemApi } from '../LumtorDesignSystemApi';

const nothing = () => undefined;

/** The host application has no messages for most of what a page may ask. */
export const hostOfActions: ZMLActionDependencies = {
  onOpenDeeplink: (viewId, target) => LumtorDesignSystemApi.events().emitOpenTarget(viewId, target),
  // The action's `link` travels to the host as `target`.
  onPageDismiss: (viewId, { intention, link }) =>
    LumtorDesignSystemApi.events().emitClose(viewId, { intention, target: link }),
  onSetCart: (cart, operationId) => CartRepository.getInstance().setCart(cart, operationId),
  onModifyCart: (operations, operationId) =>
    CartRepository.getInstance().modifyCart(operations, operationId),
  onHapticFeedback: hapticUtils.trigger,
  onCopy: clipboardUtils.copy,
  onAddAlternativeArticle: nothing,
  onAddArticle: nothing,
  onAddRecipeSection: nothing,
  onAddToCalendar: nothing,
  onClearSearch: nothing,
  onHideSnackbar: nothing,
  onRefresh: nothing,
  onRemoveArticle: nothing,
  onSetSelectedSlot: nothing,
  onShowSnackbar: nothing,
  onShowToast: nothing,
};
