export { Modal } from './Modal';
export { ModalProvider } from './ModalProvider';
export { ModalRegion } from './ModalRegion';
export { useModalController } from './useModalController';
