export { CheckedTextRow } from './CheckedTextRow';
export { CheckoutLoadingOverlay } from './CheckoutLoadingOverlay';
export { ConnectionErrorDialog, GenericErrorDialog, useDismissButton } from './dialogs';
export { GlareView } from './GlareView';
export { Icon, PaymentIcon } from './icons';
export { BaseItemDetails, type BaseItemDetailsProps, PaymentItemDetails } from './itemDetails';
export { ListHeaderText } from './ListHeaderText';
export { ScreenHeader } from './ScreenHeader';
export { SecureMessage } from './SecureMessage';
