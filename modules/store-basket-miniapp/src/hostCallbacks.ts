/*
 * Turns the customer's actions in the basket into calls to the host. Quantity changes go through
 * the shopping bridge, and the other actions are emitted as shopping or basket events. No handler
 * changes the cart itself. The view id and feature flags are captured when the handlers are
 * created, so changed launch properties need a new set.
 */
import { ShoppingApi, ShoppingBridge } from 'lumtor-store-basket';
import { isFeatureEnabled, type SellingUnitContext, ZMLActionOpenMethod } from 'lumtor-store-core';
import { BasketApi } from './BasketApi';
import type { BasketInitData } from './basket/initDataSlice';
import { IdMapper } from './viewModel/IdMapper';

type OnQuantityChange = (
  articleId: string,
  contexts: SellingUnitContext[] | undefined,
  orderLineId: string,
) => void;

export interface BasketCallbacks {
  onAddArticle: OnQuantityChange;
  onRemoveArticle: OnQuantityChange;
  onRemoveGroup: (orderLineId: string) => void;
  onShowPdp: (articleId: string) => void;
  onShowAlternatives: (articleId: string, alternativesPageDeeplink?: string) => void;
  onOpenDeliveryDetailPage: (deliveryId: string) => void;
  onOpenSlotSelector: () => void;
  onStartCheckout: () => void;
  onGroupButtonPress: (deeplink: string) => void;
  onFeeInfoPress: (deeplink: string) => void;
}

/** Everything the customer does in the basket goes to the host, which owns the cart. */
export const createHostCallbacks = ({
  featureFlags = [],
  viewId,
}: BasketInitData): BasketCallbacks => {
  const shoppingBridge = new ShoppingBridge();
  const shopping = ShoppingApi.events();
  const basket = BasketApi.events();
  const open = (deeplink: string) =>
    shopping.emitOpenDeeplink(viewId, deeplink, ZMLActionOpenMethod.Navigate);

  return {
    // Moves the quantity by one. The order line id goes along because the same article can be on
    // several lines.
    onAddArticle: (articleId, contexts, orderLineId) =>
      shoppingBridge.addSellingUnit(viewId, articleId, 1, contexts, orderLineId),
    onRemoveArticle: (articleId, contexts, orderLineId) =>
      shoppingBridge.removeSellingUnit(viewId, articleId, 1, contexts, orderLineId),
    onRemoveGroup: (orderLineId) => {
      // Counted before the host is told, so that a cart sent in response is already built with the
      // article's new row key.
      IdMapper.getInstance().onRemoveOrderline(orderLineId);
      shopping.emitRemoveGroup(viewId, orderLineId);
    },
    onShowPdp: (articleId) =>
      shopping.emitShowPdp(viewId, articleId, { features: ['SHOW_CATEGORY_ACTION'] }),
    onShowAlternatives: (articleId, deeplink) => {
      // With the flag off, the host gets the article id and the deeplink is ignored. With it on,
      // only the deeplink is used, and without one the press does nothing.
      if (!isFeatureEnabled(featureFlags, 'ZPP_TILE'))
        shopping.emitShowAlternatives(viewId, articleId);
      else if (deeplink) open(deeplink);
    },
    onOpenDeliveryDetailPage: (deliveryId) => basket.emitOpenDeliveryDetail(deliveryId),
    onOpenSlotSelector: () => basket.emitOpenSlotSelector(),
    onStartCheckout: () => basket.emitStartCheckout(),
    onGroupButtonPress: open,
    onFeeInfoPress: open,
  };
};
