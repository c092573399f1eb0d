import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '../store';
import {
  type AvailablePaymentMethod,
  isAvailableCardPaymentMethod,
  isAvailableIdealPaymentMethod,
  isAvailableMaestroPaymentMethod,
  isAvailablePaymentMethodWithFollowUp,
  isPaymentMethod,
  type OfferedPaymentMethod,
  PaymentItemVisibilityStatus,
  PaymentMethod,
  type PaymentMethodBrand,
  type StoredPaymentOption,
  shouldAvailablePaymentMethodShowBrands,
} from './PaymentProfile';

/** With more stored options than this, the wallet's preview counts the rest. */
const PAYMENT_PROFILE_PREVIEW_THRESHOLD = 3;

export const selectPaymentProfile = (state: RootState) => state.shared.paymentProfile;

export const selectStoredPaymentOptions = (state: RootState) =>
  selectPaymentProfile(state)?.storedPaymentOptions;

export const selectPreferredPaymentOptionId = (state: RootState) =>
  selectPaymentProfile(state)?.preferredPaymentOptionId;

export const selectPreferredPaymentOption = (state: RootState) =>
  selectStoredPaymentOptions(state)?.find(({ id }) => id === selectPreferredPaymentOptionId(state));

export const selectPaymentMethodZML = (state: RootState) =>
  selectPaymentProfile(state)?.availablePaymentMethodItem;

export const selectCheckoutBannerZML = (state: RootState) =>
  selectPaymentProfile(state)?.checkoutBanner;

const isOffered = (method: AvailablePaymentMethod): method is OfferedPaymentMethod =>
  isPaymentMethod(method.paymentMethod) &&
  (method.paymentMethod !== PaymentMethod.PaymentLink || method.brands.length > 0) &&
  (method.visibility ?? PaymentItemVisibilityStatus.Shown) === PaymentItemVisibilityStatus.Shown;

export const selectAvailablePaymentMethods = createSelector(selectPaymentProfile, (profile) =>
  profile?.paymentMethods.filter(isOffered),
);

export const selectAvailableCardPaymentMethod = (state: RootState) =>
  selectAvailablePaymentMethods(state)?.find(isAvailableCardPaymentMethod);

export type BrandOfMethod = PaymentMethodBrand & { paymentMethod: PaymentMethod };

const createBrandsSelector = (isMethod: (method: OfferedPaymentMethod) => boolean) =>
  createSelector(selectAvailablePaymentMethods, (methods): BrandOfMethod[] | undefined => {
    const method = methods?.find(isMethod);
    return method?.brands.map((brand) => ({ ...brand, paymentMethod: method.paymentMethod }));
  });

export const selectIdealBrands = createBrandsSelector(isAvailableIdealPaymentMethod);
export const selectMaestroBrands = createBrandsSelector(isAvailableMaestroPaymentMethod);

/** Each bank once, as Maestro if it offers both. Sorted by code unit, not by locale. */
export const selectBrands = createSelector(
  [selectIdealBrands, selectMaestroBrands],
  (ideal, maestro) => {
    if (!ideal && !maestro) return undefined;
    const byId = new Map<string, BrandOfMethod>();
    for (const brand of [...(ideal ?? []), ...(maestro ?? [])]) {
      if (byId.get(brand.brand)?.paymentMethod !== PaymentMethod.Maestro) {
        byId.set(brand.brand, brand);
      }
    }
    return [...byId.values()].sort(
      (a, b) => Number(a.displayName > b.displayName) - Number(a.displayName < b.displayName),
    );
  },
);

/** Every method is added by picking a bank, so the list of methods can be skipped. */
export const selectShouldSelectBrandDirectly = (state: RootState): boolean => {
  const methods = selectPaymentProfile(state)?.paymentMethods ?? [];
  return (
    methods.length > 0 &&
    methods.every(shouldAvailablePaymentMethodShowBrands) &&
    !selectPreferredPaymentOptionId(state)
  );
};

/** The only method on offer, if nothing is stored yet and adding it needs a form. */
export const selectPaymentMethodToFollowUp = (state: RootState): PaymentMethod | null => {
  const [method, ...others] = selectAvailablePaymentMethods(state) ?? [];
  if (!method || others.length > 0 || selectStoredPaymentOptions(state)?.length) return null;
  return isAvailablePaymentMethodWithFollowUp(method) ? method.paymentMethod : null;
};

/** The preferred iDEAL option's bank, if that bank also offers Maestro. */
export const selectPreferredMaestroBrand = (state: RootState): string | null => {
  const option = selectPreferredPaymentOption(state);
  if (option?.paymentMethod !== PaymentMethod.Ideal) return null;
  return selectMaestroBrands(state)?.find(({ brand }) => brand === option.brand)?.brand ?? null;
};

export interface PaymentProfilePreview {
  highlightedOptions: StoredPaymentOption[];
  remainingOptionCount: number;
}

const isBankOption = ({ paymentMethod }: StoredPaymentOption) =>
  paymentMethod === PaymentMethod.Ideal || paymentMethod === PaymentMethod.DirectDebit;

export const selectPaymentProfilePreview = createSelector(
  selectPaymentProfile,
  (profile): PaymentProfilePreview | undefined => {
    if (!profile) return undefined;
    const { preferredPaymentOptionId, storedPaymentOptions: all } = profile;
    const ordered = [
      ...all.filter(({ id }) => id === preferredPaymentOptionId),
      ...all.filter(({ id }) => id !== preferredPaymentOptionId),
    ];
    // Options of the same bank share an icon, which is shown once.
    const distinct = ordered.filter(
      (option) =>
        !isBankOption(option) ||
        (!!option.brand &&
          ordered.find((other) => isBankOption(other) && other.brand === option.brand) === option),
    );
    const highlightedOptions =
      all.length > PAYMENT_PROFILE_PREVIEW_THRESHOLD
        ? distinct.slice(0, PAYMENT_PROFILE_PREVIEW_THRESHOLD - 1)
        : distinct;
    return { highlightedOptions, remainingOptionCount: all.length - highlightedOptions.length };
  },
);
