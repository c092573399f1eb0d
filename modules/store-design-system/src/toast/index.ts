export { ScreenFooter } from './ScreenFooter';
export { ToastLength } from './ToastController';
export { ToastProvider } from './ToastProvider';
