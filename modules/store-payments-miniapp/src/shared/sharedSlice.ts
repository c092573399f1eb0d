import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { User } from 'lumtor-store-core';
import type { CheckoutInfo, GenericCheckoutData } from '../checkout/repository/checkoutSchemas';
import {
  type AvailablePaymentMethod,
  PaymentItemVisibilityStatus,
  PaymentMethod,
  type PaymentProfile,
  type StoredPaymentOption,
} from '../paymentProfile/PaymentProfile';
import type { RemoteData } from '../RemoteData';
import type { PayableDebt } from '../wallet/repository/walletSchemas';

export interface DebtPaymentInitiation {
  transactionId: string;
  redirectUrl: string;
}

/** What every payments screen may read, as the server sent it. */
export interface SharedState {
  checkout?: CheckoutInfo;
  genericCheckout?: GenericCheckoutData;
  paymentProfile?: PaymentProfile;
  /** The total or the payment method is about to change, whether or not the form is still open. */
  isOrderChanging: boolean;
  user?: User;
  debtPaymentInitiation: RemoteData<DebtPaymentInitiation>;
}

const initialState: SharedState = {
  debtPaymentInitiation: { state: 'default' },
  isOrderChanging: false,
};

/** The server stops offering these methods while the customer has such an option. */
const isSingleOption = ({ account, paymentMethod }: StoredPaymentOption) =>
  paymentMethod === PaymentMethod.ApplePay ||
  paymentMethod === PaymentMethod.Sofort ||
  paymentMethod === PaymentMethod.PaymentLink ||
  (paymentMethod === PaymentMethod.PayPal && !account);

const toAvailableMethod = (option: StoredPaymentOption): AvailablePaymentMethod => {
  const { brand = '', displayName, iconUrl, paymentMethod } = option;
  const look = { displayName, iconUrl, visibility: PaymentItemVisibilityStatus.Shown };
  return {
    ...look,
    paymentMethod,
    brands: paymentMethod === PaymentMethod.PaymentLink ? [{ ...look, brand }] : [],
    data: {},
    visibilityReason: '',
  };
};

export const sharedSlice = createSlice({
  name: 'shared',
  initialState,
  reducers: {
    /** The payload is the debt as the customer saw it when pressing. */
    initiateDebtPayment(state, _: PayloadAction<PayableDebt>) {
      state.debtPaymentInitiation = { state: 'pending' };
    },
    /** Without a payload, the debt had changed, and no payment was started. */
    initiateDebtPaymentSuccess(
      state,
      { payload }: PayloadAction<DebtPaymentInitiation | undefined>,
    ) {
      state.debtPaymentInitiation = { state: 'success', value: payload };
    },
    initiateDebtPaymentFailure(state) {
      state.debtPaymentInitiation = { state: 'error' };
    },
    initiateDebtPaymentReset(state) {
      state.debtPaymentInitiation = { state: 'default' };
    },
    setCheckout(state, { payload }: PayloadAction<CheckoutInfo>) {
      state.checkout = payload;
    },
    setGenericCheckout(state, { payload }: PayloadAction<GenericCheckoutData>) {
      state.genericCheckout = payload;
    },
    setIsOrderChanging(state, { payload }: PayloadAction<boolean>) {
      state.isOrderChanging = payload;
    },
    setPaymentProfile: (state, { payload }: PayloadAction<PaymentProfile>) =>
      ({ ...state, paymentProfile: payload }) as SharedState,
    /** After the server deleted it. `preferredPaymentOptionId` may then point at nothing. */
    deletePaymentOption({ paymentProfile: profile }, { payload: id }: PayloadAction<string>) {
      const option = profile?.storedPaymentOptions.find((stored) => stored.id === id);
      if (!profile || !option) return;
      if (isSingleOption(option)) profile.paymentMethods.push(toAvailableMethod(option));
      profile.storedPaymentOptions = profile.storedPaymentOptions.filter(
        (stored) => stored.id !== id,
      );
    },
    setUser(state, { payload }: PayloadAction<User>) {
      state.user = payload;
    },
    setUserName(state, { payload }: PayloadAction<{ firstname: string; lastname: string }>) {
      state.user = { id: '', featureToggles: [], ...state.user, ...payload };
    },
  },
});

export const {
  deletePaymentOption,
  initiateDebtPayment,
  initiateDebtPaymentFailure,
  initiateDebtPaymentReset,
  initiateDebtPaymentSuccess,
  setCheckout,
  setGenericCheckout,
  setIsOrderChanging,
  setPaymentProfile,
  setUser,
  setUserName,
} = sharedSlice.actions;
