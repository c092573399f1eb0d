import { useIsFocused } from '@react-navigation/native';
import { AnalyticsHelper, hapticUtils, useCloseRoot, useOnChange } from 'lumtor-store-app-kit';
import { isUserWithAddressId, type User, type ZMLAction } from 'lumtor-store-core';
import { useBackButton, useLatestCallback } from 'lumtor-store-design-system';
import { type ApplePayPaymentDetails, useIsConnected } from 'lumtor-store-platform';
import type { UserWithAddressId } from 'lumtor-store-profile';
import { useEffect, useRef, useState } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import { GenericErrorDialog } from '../../components';
import { isCVCDenial } from '../../paymentErrors';
import { remoteError } from '../../RemoteData';
import { isFinalEvent, isSuccessEvent } from '../state/CheckoutEvent';
import {
  type CheckoutDialog,
  type CheckoutOverviewState,
  isOver,
  isPaymentInFlight,
} from '../state/CheckoutOverviewState';
import { BACKDROP_ANIMATION_DURATION, CheckoutBackdrop } from './CheckoutBackdrop';
import { CheckoutBottomSheet } from './CheckoutBottomSheet';
import type { CheckoutDetailsNavigation } from './CheckoutDetails';
import { CheckoutDialogs } from './CheckoutDialogs';
import { emitCheckoutEvent } from './emitCheckoutEvent';
import { useApplePay } from './useApplePay';
import { useProviderRedirect } from './useProviderRedirect';

const PAYMENT_LOADING_OVERLAY_DURATION = 600;

/** Who took over: the host, a screen above the overview, or nobody. */
export type ZMLActionOutcome = 'host' | 'screen' | 'ignored';

export interface CheckoutOverviewNavigation extends CheckoutDetailsNavigation {
  onCreateAddressSpecification: (user: UserWithAddressId) => void;
  onCVCError: () => void;
  onZMLAction: (action: ZMLAction) => ZMLActionOutcome;
}

export interface CheckoutOverviewCallbacks {
  onAlcoholAgeConfirm: () => void;
  onApplePayAbort: () => void;
  onApplePayAuthorize: (paymentToken: string) => void;
  onBrowserClose: (result: { isCancelled: boolean }) => void;
  onBrowserFailure: () => void;
  /** The customer's own close, which cancels a cart checkout unless a payment is in doubt. */
  onClose: () => void;
  onDismiss: () => void;
  onHideDialog: () => void;
  onLeave: () => void;
  onNativeRedirect: (url: string) => void;
  onNativeRedirectEnd: () => void;
  onPay: (isConnected: boolean) => void;
}

export interface CheckoutOverviewScreenProps extends CheckoutOverviewCallbacks {
  applePayPaymentDetails?: ApplePayPaymentDetails;
  /** The building details were closed without saving. */
  cancelCheckout?: boolean;
  checkout: CheckoutOverviewState;
  dialog?: CheckoutDialog;
  hasDetails: boolean;
  isAddressSpecificationFormVisible: boolean;
  isInappBrowserEnabled: boolean;
  isLoadingOverlayWanted: boolean;
  navigation: CheckoutOverviewNavigation;
  user?: User;
}

/** The overlay lingers, so that a quick failure does not make it flash. */
const useLoadingOverlay = (isWanted: boolean) => {
  const [isVisible, setIsVisible] = useState(false);
  useEffect(() => {
    const delay = isWanted ? 0 : PAYMENT_LOADING_OVERLAY_DURATION;
    const timer = setTimeout(() => setIsVisible(isWanted), delay);
    return () => clearTimeout(timer);
  }, [isWanted]);
  return isVisible;
};

/** The upsell replaces the checkout. Unless the host took it over, nothing is left afterwards. */
const useUpsell = (
  { checkout, navigation, onDismiss }: CheckoutOverviewScreenProps,
  isFocused: boolean,
) => {
  const outcome = useRef<ZMLActionOutcome>(undefined);
  const run = useLatestCallback((action: ZMLAction) => {
    if (isOver(checkout)) return;
    outcome.current = navigation.onZMLAction(action);
    if (outcome.current === 'ignored') onDismiss();
  });

  const action = checkout.upsellZMLAction;
  useEffect(() => {
    if (!action) return;
    const timer = setTimeout(() => run(action), BACKDROP_ANIMATION_DURATION);
    return () => clearTimeout(timer);
  }, [action, run]);

  useOnChange(isFocused, () => {
    if (isFocused && outcome.current === 'screen') onDismiss();
  });
};

const useAddressSpecificationStep = (props: CheckoutOverviewScreenProps, isFocused: boolean) => {
  const { cancelCheckout, isAddressSpecificationFormVisible, navigation, user } = props;
  const isDue = isAddressSpecificationFormVisible && isFocused && !cancelCheckout;
  useOnChange(isDue, () => {
    if (isDue && user && isUserWithAddressId(user)) navigation.onCreateAddressSpecification(user);
  });
  useOnChange(cancelCheckout, () => {
    if (cancelCheckout) props.onClose();
  });
};

const trackAgeAnswer = (answer: 'positive' | 'negative') =>
  AnalyticsHelper.getInstance().trackGenericAction('tap', answer);

/** Transparent, above the host's own screen. It stays mounted under the forms that it opens. */
export const CheckoutOverviewScreen = (props: CheckoutOverviewScreenProps) => {
  const { checkout, navigation } = props;
  const isFocused = useIsFocused();
  const isConnected = useIsConnected();
  const isLoadingOverlayVisible = useLoadingOverlay(props.isLoadingOverlayWanted);
  const sheetPosition = useSharedValue(0);
  const [hasSheetOpened, setHasSheetOpened] = useState(false);
  const [isSheetClosed, setIsSheetClosed] = useState(false);

  // A sheet that was already sliding away when Pay was pressed closes although the checkout goes on.
  const isCheckoutOver = isOver(checkout);
  useEffect(() => {
    if (isSheetClosed && !isCheckoutOver) setIsSheetClosed(false);
  }, [isCheckoutOver, isSheetClosed]);

  useUpsell(props, isFocused);
  useAddressSpecificationStep(props, isFocused);
  useProviderRedirect({ ...props, url: checkout.paymentRedirectionURL });
  const applePay = useApplePay({
    onAbort: props.onApplePayAbort,
    onAuthorize: props.onApplePayAuthorize,
    paymentCompletion: checkout.paymentCompletion,
    paymentDetails: props.applePayPaymentDetails,
  });

  useOnChange(checkout.paymentInitiation, (initiation) => {
    if (isCVCDenial(remoteError(initiation))) navigation.onCVCError();
  });

  const closeRoot = useCloseRoot(emitCheckoutEvent);
  // After `useApplePay`: the host may unmount the root as soon as it hears the event.
  useOnChange(checkout.checkoutEvent, (event) => {
    if (!event) return;
    if (isSuccessEvent(event)) hapticUtils.trigger('notificationSuccess');
    (isFinalEvent(event) ? closeRoot : emitCheckoutEvent)(event);
  });

  // Without a sheet to take it, a back press would let the host close the root mid-payment.
  useBackButton(() => isFocused && isPaymentInFlight(checkout));

  if (applePay.isPresented) return null;

  const isAgeQuestion = !!checkout.alcoholAgeVerificationResolveKey;
  const hasSheet =
    (isAgeQuestion || props.hasDetails) &&
    !props.isAddressSpecificationFormVisible &&
    !checkout.upsellZMLAction &&
    !isSheetClosed;
  const dialog = isLoadingOverlayVisible ? undefined : props.dialog;
  const isFinished = isFinalEvent(checkout.checkoutEvent);
  const pay = () => props.onPay(isConnected);

  const handleSheetClose = () => {
    setIsSheetClosed(true);
    if (isAgeQuestion) {
      trackAgeAnswer('negative');
      props.onDismiss();
    } else {
      props.onClose();
    }
  };

  return (
    <>
      <CheckoutBackdrop
        isDimmed={!checkout.upsellZMLAction && !isFinished}
        isWaiting={isFocused && !hasSheet && !dialog && !isFinished}
        sheetPosition={hasSheetOpened && !checkout.upsellZMLAction ? sheetPosition : undefined}
      />
      {hasSheet && (
        <CheckoutBottomSheet
          animatedIndex={sheetPosition}
          enableDismiss={!isPaymentInFlight(checkout)}
          isAlcoholAgeVerificationRequired={isAgeQuestion}
          isFocused={isFocused}
          isLoadingOverlayVisible={isLoadingOverlayVisible}
          isStarting={checkout.checkoutInitiation.state === 'pending'}
          navigation={navigation}
          onAlcoholAgeConfirm={() => {
            trackAgeAnswer('positive');
            props.onAlcoholAgeConfirm();
          }}
          onClose={handleSheetClose}
          onOpen={() => setHasSheetOpened(true)}
          onPayButtonPress={pay}
          shouldClose={checkout.isLeaving}
        />
      )}
      <GenericErrorDialog isVisible={applePay.isError} onDismiss={applePay.resetError} />
      <CheckoutDialogs
        checkout={checkout}
        dialog={dialog}
        onChangePaymentMethod={navigation.onChangePaymentMethodPress}
        onDismiss={props.onDismiss}
        onHide={props.onHideDialog}
        onLeave={props.onLeave}
        onRetry={pay}
      />
    </>
  );
};
