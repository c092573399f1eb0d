import { useMemo, useState } from 'react';

/** The flag of one modal. */
export const useModalController = () => {
  const [isOpen, setIsOpen] = useState(false);
  const actions = useMemo(() => {
    const onClose = () => setIsOpen(false);
    return {
      onOpen: () => setIsOpen(true),
      onClose,
      /** A handler that closes the modal and runs the action. */
      closeAndThen: (action: () => void) => () => {
        onClose();
        action();
      },
    };
  }, []);
  return { isOpen, ...actions };
};
