export { ToastLength } from './ToastLength';
export { ToastProvider } from './ToastProvider';
