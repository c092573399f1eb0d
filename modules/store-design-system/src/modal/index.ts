export { Modal, ModalRegion } from './Modal';
export { ModalHost } from './ModalHost';
export { ModalProvider, useModalController } from './ModalProvider';
export { Portal, usePortalContent } from './Portal';
