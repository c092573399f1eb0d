export const PaymentsTestIDs = {
  Generic: { SaveButton: 'Generic.Action.SaveButton' },
  BrandSelectionScreen: {
    BrandDetails: {
      Base: 'BrandDetails',
      withBrandId: (brandId: string) => `BrandSelectionScreen.BrandDetails.${brandId}`,
      selectedWithBaseId: (baseId: string) => `${baseId}.Selected`,
    },
  },
  Checkout: {
    Details: {
      Backdrop: 'Checkout.Details.Backdrop',
      CheckoutButton: 'Checkout.Details.CheckoutButton',
      PaymentPlaceholder: 'Checkout.Details.PaymentPlaceholder',
      SelectedPaymentMethod: 'Checkout.Details.SelectedPaymentMethod',
      SelectedBank: 'Checkout.Details.SelectedBank',
      TotalPrice: 'Checkout.Details.TotalPrice',
      paymentMethodWithBaseId: (baseId: string) => `${baseId}.PaymentMethod`,
      secondaryTextWithBaseId: (baseId: string) => `${baseId}.SecondaryText`,
    },
  },
  DirectDebitFormScreen: {
    ConfirmationCheck: 'DirectDebitFormScreen.ConfirmationCheck',
    IBAN: 'DirectDebitFormScreen.IBAN',
  },
  PaymentSettingsScreen: {
    Base: 'PaymentSettingsScreen',
    AvailablePaymentMethod: {
      Base: 'PaymentSettingsScreen.AvailablePaymentMethod',
      Details: 'PaymentSettingsScreen.AvailablePaymentMethod.Details',
      withPaymentMethod: (method: string) =>
        `PaymentSettingsScreen.AvailablePaymentMethod.${method}`,
    },
    SaveButton: 'PaymentSettingsScreen.SaveButton',
    StoredPaymentItem: {
      Base: 'PaymentSettingsScreen.StoredPaymentItem',
      Details: 'PaymentSettingsScreen.StoredPaymentItem.Details',
      RadioButton: 'PaymentSettingsScreen.StoredPaymentItem.RadioButton',
      DeleteButton: 'PaymentSettingsScreen.StoredPaymentItem.DeleteButton',
      withPaymentMethod: (method: string) => `PaymentSettingsScreen.StoredPaymentItem.${method}`,
    },
  },
} as const;
