import { DateTimeFormatterImpl } from 'lumtor-store-app-kit';
import {
  currencySymbolPositionForLocale,
  LocaleManager,
  type TextKey,
  type Translate,
} from 'lumtor-store-core';
import { formatPriceWithCurrency, getPriceAccessibilityLabel } from 'lumtor-store-design-system';
import type { DeliveryDate, WalletTransactionMethod } from './repository/walletSchemas';

const getLocale = () => LocaleManager.getInstance().getLocale();

export const formatAmount = (cents: number): string =>
  formatPriceWithCurrency(cents, currencySymbolPositionForLocale(getLocale()), {
    hasSpacing: true,
  });

export const getAmountA11yLabel = (cents: number, l10n: Translate): string =>
  getPriceAccessibilityLabel(cents, getLocale(), l10n);

export const formatDay = (date: Date | number, l10n: Translate): string =>
  DateTimeFormatterImpl.getInstance().format(date, l10n('Wallet.PaymentsOverview.DateFormat.COPY'));

export const getFormattedDate = ([year, month, day]: DeliveryDate, l10n: Translate): string =>
  formatDay(new Date(year, month - 1, day), l10n);

/** Rich text markup. */
export const inRed = (text: string): string => `#(RED1)${text}#(RED1)`;

const SECTION = 'Checkout.PaymentMethod.PaymentMethodSection';

const methodNames: Partial<Record<`${WalletTransactionMethod}`, TextKey>> = {
  APPLE_PAY: `${SECTION}.ApplePayTitle.COPY`,
  CARD: `${SECTION}.CardTitle.COPY`,
  DIRECT_DEBIT: `${SECTION}.DirectDebitTitle.COPY`,
  IDEAL: `${SECTION}.IdealTitle.COPY`,
  INTERNAL: 'Checkout.ExtendedCheckout.PaymentMethodInternal.MethodName.COPY',
  MAESTRO: `${SECTION}.MaestroTitle.COPY`,
  PAYPAL: `${SECTION}.PayPalTitle.COPY`,
  SOFORT: `${SECTION}.SofortTitle.COPY`,
  TRANSFER: 'Wallet.TransactionDetails.TransferLabel.COPY',
};

export const getTransactionMethodName = (
  method: WalletTransactionMethod,
  l10n: Translate,
): string => {
  const key = methodNames[method];
  return key ? l10n(key) : '';
};
