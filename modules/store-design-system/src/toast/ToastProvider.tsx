import { useEffect, useState } from 'react';
import { useStage } from '../stage';
import { Toast } from './Toast';
import { Toaster } from './Toaster';

const toaster = new Toaster();
const hide = () => toaster.hide();

const ToastHost = () => {
  const [view] = useState({});
  useEffect(() => toaster.place(view), [view]);
  const toast = useStage(toaster.stage, view);
  if (!toast) return null;
  const { id, ...shown } = toast;
  return <Toast key={id} {...shown} onPress={hide} />;
};

/** The toasts of the whole process, and the view that each root places for them. */
export const ToastProvider = Object.assign(ToastHost, { getInstance: () => toaster });
export type ToastProvider = Toaster;
