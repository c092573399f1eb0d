/*
 * Connects the actions of a document to the outside: navigation becomes host events, cart changes
 * go to the shared `CartRepository`, and haptics and copying go to platform helpers. `ZMLView`
 * hands this one constant object to `useZMLActionHandler`, so its identity is the same on every
 * render.
 */
import { CartRepository } from 'lumtor-store-core';
import { clipboardUtils, type ZMLActionDependencies } from 'lumtor-store-design-system';
import { hapticUtils } from 'lumtor-store-platform';
import { LumtorDesignSystemApi } from '../LumtorDesignSystemApi';

const noop = () => undefined;

/** The design system's bridge API has no events for the other callbacks, so they do nothing. */
export const actionDependencies: ZMLActionDependencies = {
  onOpenDeeplink: (viewId, target) => LumtorDesignSystemApi.events().emitOpenTarget(viewId, target),
  // Only `intention` and `link` are forwarded, the latter under the event's name for it, `target`.
  onPageDismiss: (viewId, { intention, link }) =>
    LumtorDesignSystemApi.events().emitClose(viewId, { intention, target: link }),
  onSetCart: (cart, operationId) => CartRepository.getInstance().setCart(cart, operationId),
  onModifyCart: (operations, operationId) =>
    CartRepository.getInstance().modifyCart(operations, operationId),
  onHapticFeedback: hapticUtils.trigger,
  onCopy: clipboardUtils.copy,
  onAddAlternativeArticle: noop,
  onAddArticle: noop,
  onAddRecipeSection: noop,
  onAddToCalendar: noop,
  onClearSearch: noop,
  onHideSnackbar: noop,
  onRefresh: noop,
  onRemoveArticle: noop,
  onSetSelectedSlot: noop,
  onShowSnackbar: noop,
  onShowToast: noop,
};
