export { ErrorView, ErrorViewKind } from './ErrorView';
export { FullScreenComponentProviderImpl } from './FullScreenComponentProviderImpl';
export { FullScreenLoading } from './FullScreenLoading';
export { FullScreenLoadingOverlay } from './FullScreenLoadingOverlay';
export { LoadingIndicator } from './LoadingIndicator';
