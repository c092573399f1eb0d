import { createSelector } from '@reduxjs/toolkit';
import { isSuccess } from 'lumtor-store-app-kit';
import { AddressFormatter, type Translate, TranslationProviderImpl } from 'lumtor-store-core';
import { extractEuroAndCents } from 'lumtor-store-design-system';
import type { ApplePayPaymentDetails } from 'lumtor-store-platform';
import {
  selectAddressSpecificationFormSubmissionState,
  selectAddressSpecificationRemoteDataState,
  selectShowAddressSpecificationOnCheckout,
} from 'lumtor-store-profile';
import { PaymentMethod } from '../../paymentProfile/PaymentProfile';
import { selectPreferredPaymentOption } from '../../paymentProfile/paymentProfileSelectors';
import {
  selectIsCheckoutPaymentLoadingEnabled,
  selectIsExtendedAddressSpecificationEnabled,
  selectUser,
} from '../../shared/sharedSelectors';
import type { RootState } from '../../store';
import { getSelectedSlot } from '../repository/checkoutSchemas';

const WEEKDAYS = [
  'Sunday',
  'Monday',
  'Tuesday',
  'Wednesday',
  'Thursday',
  'Friday',
  'Saturday',
] as const;

/** In the device's time zone. An invalid date gives Sunday. */
export const extractDeliveryWeekday = (
  dateTime: string | undefined,
  { translate }: { translate: Translate },
): string =>
  translate(`Generic.Unit.Week.${WEEKDAYS[new Date(dateTime ?? '').getDay()] ?? 'Sunday'}.COPY`);

export const selectCheckoutOverview = (state: RootState) => state.checkoutOverview;

export const selectPaymentInitiation = (state: RootState) =>
  state.checkoutOverview.paymentInitiation;

export const selectCheckoutData = createSelector(
  [
    (state: RootState) => state.shared.checkout,
    selectUser,
    (state: RootState) => selectAddressSpecificationRemoteDataState(state),
  ],
  (checkout, user, specification) => {
    const deliverySlot = checkout && getSelectedSlot(checkout);
    if (!checkout || !user || !deliverySlot) return undefined;
    const { couponCode: coupon, orderId, totalPrice } = checkout;
    const { firstname: firstName, lastname: lastName } = user;
    return {
      ...extractEuroAndCents(totalPrice),
      address: AddressFormatter.getInstance().format(checkout.address),
      addressSpecification: isSuccess(specification) ? specification.data : undefined,
      couponCode: coupon?.valid ? coupon.code : undefined,
      deliveryDay: extractDeliveryWeekday(
        deliverySlot.windowStart,
        TranslationProviderImpl.getInstance(),
      ),
      deliverySlot,
      fullName: firstName && lastName ? { firstName, lastName } : undefined,
      isFirstDelivery: user.totalDeliveries === 0,
      orderId,
      savings: coupon?.savings ? extractEuroAndCents(coupon.savings) : undefined,
      totalPriceInCents: totalPrice,
    };
  },
);
export type CheckoutViewData = NonNullable<ReturnType<typeof selectCheckoutData>>;

export const selectGenericCheckoutData = createSelector(
  [(state: RootState) => state.shared.genericCheckout, selectUser],
  (checkout, user) =>
    checkout && user && { ...checkout, ...extractEuroAndCents(checkout.amountInCents ?? 0) },
);
export type GenericCheckoutViewData = NonNullable<ReturnType<typeof selectGenericCheckoutData>>;

/** The customer cannot pay yet. */
export const selectIsOrderChanging = (state: RootState) => state.shared.isOrderChanging;

export const selectCouponCode = (state: RootState) => selectCheckoutData(state)?.couponCode;

export const selectFullName = (state: RootState) => selectCheckoutData(state)?.fullName;

export const selectApplePayPaymentDetails = createSelector(
  [
    (state: RootState) => state.checkoutOverview.applePayData,
    (state: RootState) =>
      selectCheckoutData(state)?.totalPriceInCents ??
      selectGenericCheckoutData(state)?.amountInCents,
  ],
  (data, cents): ApplePayPaymentDetails | undefined =>
    data && cents !== undefined
      ? {
          merchantIdentifier: data.merchantId,
          supportedNetworks: data.supportedNetworks,
          countryCode: data.countryCode,
          currencyCode: data.currencyCode,
          displayItems: [{ amount: Math.round(cents) / 100, label: data.label }],
        }
      : undefined,
);

export const selectIsAddressSpecificationFormVisible = (state: RootState): boolean =>
  selectIsExtendedAddressSpecificationEnabled(state) &&
  isSuccess(selectAddressSpecificationRemoteDataState(state)) &&
  selectShowAddressSpecificationOnCheckout(state) &&
  !isSuccess(selectAddressSpecificationFormSubmissionState(state));

/** Apple Pay has a sheet of its own. */
export const selectIsLoadingOverlayWanted = (state: RootState): boolean =>
  selectIsCheckoutPaymentLoadingEnabled(state) &&
  selectPreferredPaymentOption(state)?.paymentMethod !== PaymentMethod.ApplePay &&
  (selectPaymentInitiation(state).state === 'pending' ||
    state.checkoutOverview.orderCheckoutConfirmation.state === 'pending');

export const selectCheckoutDialog = (state: RootState) => {
  const { dialog } = state.checkoutOverview;
  if (dialog !== 'lostInitiation') return dialog;
  return selectIsCheckoutPaymentLoadingEnabled(state) ? 'connectionError' : 'initiationError';
};
