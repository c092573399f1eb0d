/*
 * Builds the checkout's navigation around one ref, which is read anew at each call, so a navigator
 * that mounts later is picked up. Screens of the main stack go through `navigateMain`, while going
 * back or to the overview dismisses the keyboard first. A link from a banner is either passed to
 * the host or mapped to screens here, and the returned outcome tells the caller which.
 */
import { navigateOrPop } from 'lumtor-store-app-kit';
import { isSafeLink, type ZMLAction, ZMLActionType } from 'lumtor-store-core';
import { Keyboard } from 'react-native';
import { isPaymentsDeeplink, mapToDestinations } from '../navigation/deeplinks';
import {
  getPaymentOptionCreationRoute,
  type MainStackRoutes,
  type NavigationRef,
  RouteName,
} from '../navigation/routes';
import { emitOpenTarget } from '../PaymentsApi';
import type { PaymentMethod } from '../paymentProfile/PaymentProfile';
import type { ZMLActionOutcome } from './overview/CheckoutOverviewScreen';

export const MAIN_STACK = 'MainStackNavigatorName';

export const createCheckoutNavigation = (ref: NavigationRef) => {
  const navigateMain = <Name extends keyof MainStackRoutes>(
    screen: Name,
    params?: MainStackRoutes[Name],
  ) => navigateOrPop(ref.current, MAIN_STACK, { screen, params });

  return {
    navigateMain,

    /** Returns to the overview, past every open form. */
    navigateRoot(params?: { cancelCheckout: true }) {
      Keyboard.dismiss();
      navigateOrPop(ref.current, RouteName.CheckoutOverview, params);
    },

    navigateBack() {
      Keyboard.dismiss();
      if (ref.current?.canGoBack()) ref.current.goBack();
    },

    navigateToPaymentOptionCreationScreen(paymentMethod: PaymentMethod) {
      const route = getPaymentOptionCreationRoute(paymentMethod);
      // A method without a creation route leaves the customer where they are.
      if (route) navigateMain(route.name, route.params);
    },

    /** Runs the banner's or the upsell's action. Only OPEN is supported. */
    handleZMLAction(action: ZMLAction): ZMLActionOutcome {
      const target = action.actionType === ZMLActionType.Open ? action.target : undefined;
      // A missing, empty or unsafe link stops here, before the host or the navigator gets it.
      if (typeof target !== 'string' || !target || !isSafeLink(target)) return 'ignored';
      if (!isPaymentsDeeplink(target)) {
        emitOpenTarget(target);
        return 'host';
      }
      const destinations = mapToDestinations(target);
      // Destinations are visited in order, so the customer ends up on the last one. An empty list
      // goes nowhere and counts as 'ignored'.
      for (const { name, params } of destinations) navigateMain(name, params);
      return destinations.length > 0 ? 'screen' : 'ignored';
    },
  };
};

export type CheckoutNavigation = ReturnType<typeof createCheckoutNavigation>;
