/** Every payment method is paid at the checkout, but for direct debit, which follows later. */
export const isPrePaymentMethod = (option: { paymentMethod: string }): boolean =>
  option.paymentMethod !== 'DIRECT_DEBIT';
