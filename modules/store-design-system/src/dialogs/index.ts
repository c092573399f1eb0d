export { ConfirmationDialog } from './ConfirmationDialog';
export { ConfirmationDialogModal } from './ConfirmationDialogModal';
export type {
  ConfirmationDialogButton,
  ConfirmationDialogModel,
  DialogDescriptor,
} from './DialogDescriptor';
export { DialogProviderImpl } from './DialogProviderImpl';
export { dismissKeyboard } from './dialogFocus';
export { useDialogAnimation } from './useDialogAnimation';
