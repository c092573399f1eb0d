export { BrandSelectionScreenContainer } from './bank/BrandSelectionScreenContainer';
export { PaymentMethodNudgingScreenContainer } from './bank/PaymentMethodNudgingScreenContainer';
export { CardCVCFormScreenContainer } from './card/CardCVCFormScreenContainer';
export { CardFormScreenContainer } from './card/CardFormScreenContainer';
export { DirectDebitFormScreenContainer } from './directDebit/DirectDebitFormScreenContainer';
export { PaymentSettingsScreenContainer } from './settings/PaymentSettingsScreenContainer';
