export { ConfirmationDialog, type ConfirmationDialogProps } from './ConfirmationDialog';
export { ConfirmationDialogModal } from './ConfirmationDialogModal';
export type {
  ConfirmationDialogButton,
  ConfirmationDialogModel,
  DialogDescriptor,
} from './DialogDescriptor';
export { DialogProviderImpl } from './DialogProviderImpl';
export { Modal } from './Modal';
export { ModalProvider } from './ModalProvider';
export { useDialogAnimation } from './useDialogAnimation';
export type { DialogMotion } from './useDialogMotion';
export { useModalController } from './useModalController';
