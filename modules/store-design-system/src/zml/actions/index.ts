export { attemptAction } from './attemptAction';
export {
  isModifyCartAction,
  withUniqueOperationId,
} from './cartActions';
export { clipboardUtils } from './clipboardUtils';
export { createZMLActionHandler, MAX_CHAINED_REQUESTS } from './createZMLActionHandler';
export {
  handleAddToCalendarAction,
  handleRecipeMutation,
  handleRefreshAction,
  handleSellingUnitMutation,
  handleSetTimeSlotAction,
  handleSnackbarAction,
  handleSocialShareAction,
  handleToastAction,
  isSellingUnitMutationEvent,
  performZMLEventAction,
} from './eventHandlers';
export { performZMLCloseAction, performZMLOpenAction } from './hostPerformers';
export { performZMLEndpointAction, type WatchZMLRequest } from './serverPerformers';
export type {
  PageDismissOptions,
  PerformZMLAction,
  ZMLActionDependencies,
} from './types';
export { useZMLActionHandler } from './useZMLActionHandler';
