export { ToastLength } from './ToastController';
export { ToastProvider } from './ToastProvider';
