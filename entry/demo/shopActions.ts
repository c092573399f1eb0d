import { ShoppingApi, ShoppingBridge } from 'lumtor-store-basket';
import { CartRepository } from 'lumtor-store-core';
import { clipboardUtils, type ZMLActionDependencies } from 'lumtor-store-design-system';
import { hapticUtils } from 'lumtor-store-platform';

const host = ShoppingApi.events();
const articles = new ShoppingBridge();
const cart = CartRepository.getInstance();

/** What the products ask for: the cart changes here, the rest is the host's. */
export const shopActions: ZMLActionDependencies = {
  onAddAlternativeArticle: host.emitAddAlternativeArticle,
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
