export { listenToKeyboard } from './listenToKeyboard';
