import { type PropsWithChildren, useMemo, useState } from 'react';

/**
 * Wraps a tree that contains modals. Each `Modal` renders into its own window-level layer, so this
 * only passes its children through.
 */
export const ModalProvider = ({ children }: PropsWithChildren) => children;

/** Open/closed state for one modal. */
export const useModalController = () => {
  const [isOpen, setIsOpen] = useState(false);
  const actions = useMemo(() => {
    const onClose = () => setIsOpen(false);
    return {
      onOpen: () => setIsOpen(true),
      onClose,
      /** Returns a handler that closes the modal and then runs `action`. */
      closeAndThen: (action: () => void) => () => {
        onClose();
        action();
      },
    };
  }, []);
  return { isOpen, ...actions };
};
