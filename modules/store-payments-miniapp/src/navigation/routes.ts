/*
 * Holds the names and parameters that tie the app's screens together, along with the names they
 * have in analytics. Navigators, links and forms share RouteName, and MainStackRoutes adds the
 * parameters that a route needs. ScreenName is keyed by the same enum, so a new screen needs an
 * entry there to have an analytics name.
 */
import type { NavigationContainerRef, ParamListBase } from '@react-navigation/native';
import type { useHeaderTitle } from 'lumtor-store-app-kit';
import type { AddressSpecificationSectionName, UserWithAddressId } from 'lumtor-store-profile';
import type { RefObject } from 'react';
import { PaymentMethod } from '../paymentProfile/PaymentProfile';

/**
 * CheckoutOverview, DebtDetails, TransactionDetails and WalletOverview have no entry in
 * MainStackRoutes, which covers only the forms.
 */
export enum RouteName {
  AddressSpecificationDetails = 'AddressSpecificationDetails',
  AddressSpecificationForm = 'AddressSpecificationForm',
  BrandSelection = 'BrandSelection',
  CardCVCForm = 'CardCVCForm',
  CardForm = 'CardForm',
  CheckoutOverview = 'CheckoutOverview',
  CouponForm = 'CouponForm',
  DebtDetails = 'DebtDetails',
  DirectDebitForm = 'DirectDebitForm',
  NameForm = 'NameForm',
  PaymentMethodNudging = 'PaymentMethodNudging',
  PaymentSettings = 'PaymentSettings',
  TransactionDetails = 'TransactionDetails',
  WalletOverview = 'WalletOverview',
}

/** The forms that open above the checkout overview. */
export type MainStackRoutes = {
  [RouteName.AddressSpecificationDetails]: { user: UserWithAddressId };
  [RouteName.AddressSpecificationForm]: {
    user: UserWithAddressId;
    editableSection?: AddressSpecificationSectionName;
  };
  /**
   * Without a method the screen takes its list from selectBrands instead of the iDEAL or Maestro
   * brands.
   */
  [RouteName.BrandSelection]: { paymentMethod?: PaymentMethod };
  [RouteName.CardCVCForm]: undefined;
  [RouteName.CardForm]: undefined;
  [RouteName.CouponForm]: undefined;
  [RouteName.DirectDebitForm]: undefined;
  [RouteName.NameForm]: undefined;
  /**
   * The method is required, so a link has to be checked before it becomes these parameters. For
   * direct debit, imageName also decides which advantages are listed.
   */
  [RouteName.PaymentMethodNudging]: { paymentMethod: PaymentMethod; imageName?: string };
  [RouteName.PaymentSettings]: undefined;
};

/** The form that adds an option of this method, in the checkout and the wallet. Some need none. */
export const getPaymentOptionCreationRoute = (paymentMethod: PaymentMethod) => {
  // The constant assertions keep each route name as its own literal type, so a caller can tell the
  // results apart by name. iDEAL and Maestro share one screen and pass their method along, which
  // narrows its list to their own brands. A caller has to handle undefined, the result for methods
  // without a form.
  switch (paymentMethod) {
    case PaymentMethod.Card:
      return { name: RouteName.CardForm } as const;
    case PaymentMethod.DirectDebit:
      return { name: RouteName.DirectDebitForm } as const;
    case PaymentMethod.Ideal:
    case PaymentMethod.Maestro:
      return { name: RouteName.BrandSelection, params: { paymentMethod } } as const;
    default:
      return undefined;
  }
};

/**
 * The current value can be null, so it has to be checked before use. ParamListBase accepts any
 * route name, so the compiler does not check names or parameters here.
 */
export type NavigationRef = RefObject<NavigationContainerRef<ParamListBase> | null>;

/** A route's `navigation.setOptions`. */
export type SetHeaderOptions = Parameters<
  typeof useHeaderTitle
>[0]['onNavigationSetOptionsRequest'];

/** Analytics screen names. The checkout overview has none: it reports its cards instead. */
export const ScreenName = {
  [RouteName.AddressSpecificationDetails]: 'extended_address_specification_details',
  [RouteName.AddressSpecificationForm]: 'extended_address_specification',
  [RouteName.BrandSelection]: 'bank_selection',
  [RouteName.CardCVCForm]: 'cvc_confirmation',
  [RouteName.CardForm]: 'card_option_creation',
  [RouteName.CouponForm]: 'coupon',
  [RouteName.DebtDetails]: 'debt_details',
  [RouteName.DirectDebitForm]: 'direct_debit_option_creation',
  [RouteName.NameForm]: 'account_name',
  [RouteName.PaymentMethodNudging]: 'payment_method_nudging',
  [RouteName.PaymentSettings]: 'payment_profile',
  [RouteName.TransactionDetails]: 'transaction_details',
  [RouteName.WalletOverview]: 'wallet_overview',
};

export enum CardName {
  AgeVerification = 'card_age_verification',
  CheckoutDetails = 'card_checkout_details',
  MaestroEnrolmentError = 'card_maestro_enrolment_error',
}
