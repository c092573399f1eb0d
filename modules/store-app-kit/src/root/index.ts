export { AppProvider } from './AppProvider';
export { MiniAppRoot } from './MiniAppRoot';
export { Module } from './Module';
export { RootErrorBoundary } from './RootErrorBoundary';
