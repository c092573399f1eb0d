export { Modal, ModalRegion } from './Modal';
export { ModalProvider, useModalController } from './ModalProvider';
export { Portal, usePortalContent } from './Portal';
