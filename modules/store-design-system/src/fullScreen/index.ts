export { ErrorView, ErrorViewKind } from './ErrorView';
export { FullScreenComponentProviderImpl } from './FullScreenComponentProviderImpl';
export { FullScreenLoading, FullScreenLoadingOverlay, LoadingIndicator } from './loadingViews';
