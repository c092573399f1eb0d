import { Modal as PlatformModal } from 'react-native';
import type { ModalProps } from './ModalProps';

export const Modal = ({ children, isVisible, onRequestClose }: ModalProps) => (
  <PlatformModal
    navigationBarTranslucent
    onRequestClose={onRequestClose}
    statusBarTranslucent
    transparent
    visible={isVisible}
  >
    {children}
  </PlatformModal>
);
