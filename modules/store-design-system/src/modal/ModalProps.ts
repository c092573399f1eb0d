import type { PropsWithChildren } from 'react';

export interface ModalProps extends PropsWithChildren {
  isVisible: boolean;
  /** The system asks to close, by the back button or the Escape key. */
  onRequestClose?: () => void;
}
