export { AppProvider } from './AppProvider';
export { FullScreenOverlay } from './FullScreenOverlay';
export { MiniAppRoot } from './MiniAppRoot';
export { Module } from './Module';
export { RootErrorBoundary } from './RootErrorBoundary';
export { useCloseRoot } from './useCloseRoot';
export { useRootVisibility } from './useRootVisibility';
