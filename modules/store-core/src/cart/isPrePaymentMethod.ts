/** Every payment method is charged at checkout, except direct debit. */
export const isPrePaymentMethod = (option: { paymentMethod: string }): boolean =>
  option.paymentMethod !== 'DIRECT_DEBIT';
