export type { HostPage } from './hostPages';
export { nothingShown, type Screen, type Shown, type Snackbar, viewInFront } from './Screen';
export { serveScreens } from './serveScreens';
