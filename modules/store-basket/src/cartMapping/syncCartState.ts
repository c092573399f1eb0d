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
 * Subscribes a mini-app's Redux store to the host's cart, for the life of the process.
 * `CartRepository` is updated first, so that it is current when the mini-app's epics run.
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
