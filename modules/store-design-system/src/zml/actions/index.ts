export { attemptAction } from './attemptAction';
export { clipboardUtils } from './clipboardUtils';
export { createZMLActionHandler } from './createZMLActionHandler';
export * from './eventHandlers';
export { performZMLCloseAction, performZMLOpenAction } from './hostPerformers';
export type { PerformZMLAction } from './PerformZMLAction';
export { performZMLEventAction } from './performZMLEventAction';
export { isModifyCartAction, isSellingUnitMutationEvent } from './predicates';
export { performZMLEndpointAction, type WatchZMLRequest } from './serverPerformers';
export type {
  ArticleChangeContexts,
  PageDismissOptions,
  ZMLActionDependencies,
} from './ZMLActionDependencies';
