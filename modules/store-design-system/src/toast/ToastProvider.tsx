import { useEffect, useState } from 'react';
import { usePortalContent } from '../modal';
import { useRootOrder } from '../screenHooks';
import { Toast } from './Toast';
import { ToastController } from './ToastController';

const toastController = new ToastController();
const hide = () => toastController.hide();

const ToastHost = () => {
  const [host] = useState({});
  const { position } = useRootOrder();
  // A root that appears again registers again, and displays the toasts from then on.
  useEffect(() => {
    if (position !== undefined) return toastController.registerHost(host);
  }, [host, position]);
  const toast = usePortalContent(toastController.portal, host);
  if (!toast) return null;
  const { id, ...shown } = toast;
  return <Toast key={id} {...shown} onPress={hide} />;
};

/**
 * Mount it in a root to display toasts; `getInstance()` returns the process-wide controller. Stores
 * import this file, so keep its top level free of Reanimated.
 */
export const ToastProvider = Object.assign(ToastHost, { getInstance: () => toastController });
export type ToastProvider = ToastController;
