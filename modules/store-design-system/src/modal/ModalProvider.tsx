import type { PropsWithChildren } from 'react';

/**
 * Stands around the tree whose modals belong together. Every modal has a layer of its own above
 * the whole window, so there is nothing to draw here.
 */
export const ModalProvider = ({ children }: PropsWithChildren) => children;
