/*
 * Connects the checkout screen to the Redux store. Selectors turn the state into props, and each
 * callback from the screen, the provider's page or Apple Pay becomes a dispatched action.
 * Mounting, or receiving another `appInput`, marks the screen as mounted and then dispatches the
 * launch action for that input. The checkout mode derived from the same input decides how the
 * customer leaves: a basket and a generic checkout are dismissed by different actions.
 */
import type { Dispatch } from '@reduxjs/toolkit';
import { useEffect } from 'react';
import { Platform } from 'react-native';
import { shallowEqual, useDispatch, useSelector } from 'react-redux';
import { type AppInput, getCheckoutMode } from '../../launchProperties';
import { selectIsInappBrowserEnabled, selectUser } from '../../shared/sharedSelectors';
import type { RootState } from '../../store';
import { CheckoutStatus } from '../repository/checkoutSchemas';
import { checkoutOverviewSlice, closeCheckout, pay } from '../state/checkoutOverviewSlice';
import {
  selectApplePayPaymentDetails,
  selectCheckoutData,
  selectCheckoutDialog,
  selectCheckoutOverview,
  selectGenericCheckoutData,
  selectIsAddressSpecificationFormVisible,
  selectIsLoadingOverlayWanted,
} from '../state/checkoutSelectors';
import { getLaunchAction } from '../state/launch';
import {
  type CheckoutOverviewCallbacks,
  type CheckoutOverviewNavigation,
  CheckoutOverviewScreen,
} from './CheckoutOverviewScreen';

const { actions } = checkoutOverviewSlice;

/**
 * Builds a new object on each call, so it has to be compared with `shallowEqual`; by reference,
 * each store update would render the screen again.
 */
const selectProps = (state: RootState) => ({
  applePayPaymentDetails: selectApplePayPaymentDetails(state),
  checkout: selectCheckoutOverview(state),
  dialog: selectCheckoutDialog(state),
  hasDetails:
    !!selectCheckoutData(state) ||
    selectGenericCheckoutData(state)?.checkoutStatus === CheckoutStatus.Ongoing,
  isAddressSpecificationFormVisible: selectIsAddressSpecificationFormVisible(state),
  isInappBrowserEnabled: selectIsInappBrowserEnabled(state),
  isLoadingOverlayWanted: selectIsLoadingOverlayWanted(state),
  user: selectUser(state),
});

/**
 * Runs on each render, so the callbacks have no stable identity. An effect that depends on one of
 * them would run again after each render.
 */
const createCallbacks = (dispatch: Dispatch, appInput: AppInput): CheckoutOverviewCallbacks => {
  const checkoutMode = getCheckoutMode(appInput);
  const dismiss = () => dispatch(actions.setCheckoutEvent({ type: 'dismiss' }));
  const leave = () =>
    dispatch(
      checkoutMode === 'cart'
        ? actions.dismissCheckout(undefined)
        : actions.dismissGenericCheckout(),
    );

  return {
    onAlcoholAgeConfirm: () =>
      dispatch(actions.startCheckout({ ...appInput, isAgeConfirmed: true })),
    onApplePayAbort: () => dispatch(actions.resetPaymentInitiation()),
    onApplePayAuthorize: (applePayToken) =>
      dispatch(
        actions.completePayment({
          checkoutMode,
          paymentCompletion: { type: 'apple_pay', applePayToken },
        }),
      ),
    onBrowserClose: ({ isCancelled }) => {
      // Comes first for a cancelled result too, so the page has been recorded as opened before any
      // action that leaves the checkout.
      dispatch(actions.providerPageOpened());
      if (!isCancelled) return;
      // Android also reports a cancel when the provider returns.
      if (Platform.OS === 'android') dispatch(actions.leaveUnlessRelaunched(checkoutMode));
      else leave();
    },
    onBrowserFailure: () => dispatch(actions.providerPageFailed()),
    onClose: () => dispatch(closeCheckout(checkoutMode)),
    // The host asks for an order's status afterwards.
    onDismiss: checkoutMode === 'cart' ? dismiss : leave,
    onHideDialog: () => dispatch(actions.hideDialog()),
    onLeave: leave,
    onNativeRedirect: (url) => dispatch(actions.setCheckoutEvent({ type: 'openUrl', url })),
    onNativeRedirectEnd: () => dispatch(actions.providerPageOpened()),
    onPay: (isConnected) => dispatch(pay({ appInput, isConnected })),
  };
};

interface CheckoutOverviewScreenContainerProps {
  /** Must keep its identity: a new one launches again. */
  appInput: AppInput;
  cancelCheckout?: boolean;
  navigation: CheckoutOverviewNavigation;
}

export const CheckoutOverviewScreenContainer = ({
  appInput,
  ...props
}: CheckoutOverviewScreenContainerProps) => {
  const dispatch = useDispatch();
  const stateProps = useSelector(selectProps, shallowEqual);

  // A new input runs the cleanup first, so the mounted flag goes to false and back to true before
  // the next launch. `void` drops the action that `dispatch` returns, since a cleanup should
  // return nothing.
  useEffect(() => {
    dispatch(actions.setScreenMounted(true));
    dispatch(getLaunchAction(appInput));
    return () => void dispatch(actions.setScreenMounted(false));
  }, [appInput, dispatch]);

  // Later spreads win: a callback or a state prop would replace a container prop of the same name.
  return (
    <CheckoutOverviewScreen {...props} {...stateProps} {...createCallbacks(dispatch, appInput)} />
  );
};
