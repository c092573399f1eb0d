import { useRootOrder } from 'lumtor-store-design-system';
import type { ListenerHandle } from 'lumtor-store-platform';
import { useHostEvent } from '../hooks';

type AddListener = (listener: (viewId: unknown) => void) => ListenerHandle;

/**
 * Follows the host's appear and disappear events for the surrounding root. The root in front gets
 * the back presses and displays the toasts.
 */
export const useRootVisibility = (
  viewId: string,
  addAppearListener: AddListener,
  addDisappearListener: AddListener,
): void => {
  const { appear, disappear } = useRootOrder();
  useHostEvent(addAppearListener, (id) => {
    if (id === viewId) appear();
  });
  useHostEvent(addDisappearListener, (id) => {
    if (id === viewId) disappear();
  });
};
