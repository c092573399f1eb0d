import {
  type ZMLAction,
  type ZMLActionCallback,
  type ZMLActionReload,
  ZMLActionType,
} from 'lumtor-store-core';
import { attemptAction } from './attemptAction';
import { getZMLActionHash } from './getZMLActionHash';
import {
  handleModifyCartAction,
  handleSetCartAction,
  performZMLClearSearchAction,
  performZMLCloseAction,
  performZMLCopyAction,
  performZMLHapticFeedbackAction,
  performZMLOpenAction,
} from './hostPerformers';
import type { PerformZMLAction } from './PerformZMLAction';
import { performZMLEventAction } from './performZMLEventAction';
import {
  performZMLEndpointAction,
  performZMLUrlAction,
  type WatchZMLRequest,
} from './serverPerformers';
import type { ZMLActionDependencies } from './ZMLActionDependencies';

/**
 * Makes the function that runs the actions of one view. It remembers which debounced actions wait,
 * so a host keeps it as long as the view stays the same.
 */
export const createZMLActionHandler = (
  viewId: string,
  dependencies: ZMLActionDependencies,
  onReload: (action: ZMLActionReload) => void,
  onUrlFailure?: (error: unknown) => void,
  watchRequest?: WatchZMLRequest,
): PerformZMLAction => {
  const waiting = new Map<string, ReturnType<typeof setTimeout>>();

  const run = (action: Exclude<ZMLAction, ZMLActionCallback>) => {
    switch (action.actionType) {
      case ZMLActionType.Open:
        return performZMLOpenAction(action, viewId, dependencies);
      case ZMLActionType.Close:
        return performZMLCloseAction(action, viewId, dependencies);
      case ZMLActionType.Copy:
        return performZMLCopyAction(action, dependencies);
      case ZMLActionType.Event:
        return performZMLEventAction(action, viewId, dependencies, perform);
      case ZMLActionType.Endpoint:
        return performZMLEndpointAction(action, perform, watchRequest);
      case ZMLActionType.HapticFeedback:
        return performZMLHapticFeedbackAction(action, dependencies);
      case ZMLActionType.ModifyCart:
        return handleModifyCartAction(action, dependencies);
      case ZMLActionType.Url:
        return performZMLUrlAction(action, perform, onUrlFailure, watchRequest);
      case ZMLActionType.Reload:
        return onReload(action);
      case ZMLActionType.SetCart:
        return handleSetCartAction(action, dependencies);
      case ZMLActionType.ClearSearch:
        return performZMLClearSearchAction(viewId, dependencies);
    }
  };

  const perform: PerformZMLAction = (action, input) => {
    let result: unknown;
    if (action.actionType === ZMLActionType.Callback) result = action.callback(input);
    else run(action);
    if (action.onNext) handle(action.onNext, result);
  };

  const handle: PerformZMLAction = (action, input) => {
    const { debounce } = action;
    if (!debounce || !(debounce.delay > 0)) return perform(action, input);
    const key = debounce.key || getZMLActionHash(action);
    clearTimeout(waiting.get(key));
    const timer = setTimeout(() => {
      waiting.delete(key);
      attemptAction(() => perform(action, input));
    }, debounce.delay);
    waiting.set(key, timer);
  };

  return handle;
};
