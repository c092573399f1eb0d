import type { Dispatch } from '@reduxjs/toolkit';
import {
  CartRepository,
  CartUpdateType,
  cartSlice,
  LegacyCartRepositoryImpl,
} from 'lumtor-store-core';
import { Platform } from 'react-native';
import { mapLegacyCartToCart } from './mapLegacyCartToCart';

/**
 * Makes a mini-app's store follow the host's cart for good. The cart store comes first, so that it
 * has the cart already when the mini-app's effects see it.
 */
export const syncCartState = <Store extends { dispatch: Dispatch }>(store: Store): Store => {
  const hasCamelCaseContexts = Platform.OS === 'android';
  LegacyCartRepositoryImpl.getInstance()
    .cart()
    .subscribe((cart) => {
      CartRepository.getInstance().handleNativeCart(
        mapLegacyCartToCart(cart, hasCamelCaseContexts),
        cart.updateType === CartUpdateType.optimisticUpdate,
      );
      store.dispatch(cartSlice.actions.onNewLegacyCart(cart));
    });
  return store;
};
