export { ConfirmationDialog, type ConfirmationDialogProps } from './ConfirmationDialog';
export { ConfirmationDialogModal } from './ConfirmationDialogModal';
export type {
  ConfirmationDialogButton,
  ConfirmationDialogModel,
  DialogDescriptor,
} from './DialogDescriptor';
export { DialogProviderImpl } from './DialogProviderImpl';
export type { DialogAnimatedValues } from './useDialogAnimation';
export { useDialogAnimation } from './useDialogAnimation';
