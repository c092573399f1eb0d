export type { HostPage } from './hostPages';
export {
  forgetHiddenTabs,
  mountAnew,
  nothingShown,
  type Screen,
  type Shown,
  type Snackbar,
  viewInFront,
} from './Screen';
export { serveScreens } from './serveScreens';
