import { hapticUtils } from 'lumtor-store-app-kit';
import { ShoppingApi, type ShoppingBridge } from 'lumtor-store-basket';
import { CartRepository } from 'lumtor-store-core';
import { clipboardUtils, type ZMLActionDependencies } from 'lumtor-store-design-system';
import { useMemo } from 'react';

const createZMLActions = (bridge: ShoppingBridge): ZMLActionDependencies => ({
  onOpenDeeplink: (...args) => ShoppingApi.events().emitOpenDeeplink(...args),
  onPageDismiss: (...args) => ShoppingApi.events().emitOnPageDismiss(...args),
  onAddToCalendar: (...args) => ShoppingApi.events().emitOnAddToCalendar(...args),
  onAddAlternativeArticle: (...args) => ShoppingApi.events().emitAddAlternativeArticle(...args),
  onAddRecipeSection: (...args) => ShoppingApi.events().emitAddRecipeSection(...args),
  onRefresh: (...args) => ShoppingApi.events().emitOnRefresh(...args),
  onSetSelectedSlot: (...args) => ShoppingApi.events().emitOnSetSelectedSlot(...args),
  onShowSnackbar: (...args) => ShoppingApi.events().emitOnShowSnackbar(...args),
  onHideSnackbar: (...args) => ShoppingApi.events().emitOnHideSnackbar(...args),
  onShowToast: (...args) => ShoppingApi.events().emitOnShowToast(...args),
  onClearSearch: (...args) => ShoppingApi.events().emitOnClearSearch(...args),

  onAddArticle: (viewId, sellingUnitId, quantity, { contexts }) =>
    bridge.addSellingUnit(viewId, sellingUnitId, quantity, contexts),
  onRemoveArticle: (viewId, sellingUnitId, quantity, { contexts }) =>
    bridge.removeSellingUnit(viewId, sellingUnitId, quantity, contexts),

  onSetCart: (...args) => CartRepository.getInstance().setCart(...args),
  onModifyCart: (...args) => CartRepository.getInstance().modifyCart(...args),
  onHapticFeedback: (method) => hapticUtils.trigger(method),
  onCopy: (text) => clipboardUtils.copy(text),
});

/** The `zmlActionDependencies` of a page that talks to the host over the shopping bridge. */
export const useZMLActions = (bridge: ShoppingBridge): ZMLActionDependencies =>
  useMemo(() => createZMLActions(bridge), [bridge]);
