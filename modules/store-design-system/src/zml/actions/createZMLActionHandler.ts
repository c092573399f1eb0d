import {
  CartRepository,
  isRefusal,
  LumtorError,
  localizedMessageOfError,
  reportError,
  SessionManager,
  serverErrorOf,
  type ZMLAction,
  type ZMLActionCallback,
  type ZMLActionEndpoint,
  type ZMLActionReload,
  ZMLActionType,
  type ZMLActionURL,
} from 'lumtor-store-core';
import { identity, tap } from 'rxjs';
import { attemptAction } from './attemptAction';
import { isModifyCartAction } from './cartActions';
import { performZMLEventAction, toastDuration } from './eventHandlers';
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
import {
  performZMLEndpointAction,
  performZMLUrlAction,
  type WatchZMLRequest,
} from './serverPerformers';
import type { PerformZMLAction, ZMLActionDependencies } from './types';

interface ZMLActionHandlerOptions {
  watchRequest?: WatchZMLRequest;
  /** Polling stops once this returns false. A debounced press is still sent. */
  isViewOpen?: () => boolean;
}

/** How many requests responses may trigger without a debounce delay in between. */
export const MAX_CHAINED_REQUESTS = 20;

/** What an action inherits from the actions that led to it. */
interface Chain {
  /** Shared by all branches, because one response can start several requests. */
  chainedRequests: { count: number };
  /** The cart operations that wait for the server's cart. */
  operationIds: readonly string[];
  followsResponse?: boolean;
  /** A response scheduled this action with a debounce delay. */
  isPolling?: boolean;
}

/**
 * Creates the function that performs one view's actions. It holds the debounce timers, so keep it
 * for as long as the view is mounted. Components use `useZMLActionHandler`.
 */
export const createZMLActionHandler = (
  viewId: string,
  dependencies: ZMLActionDependencies,
  onReload: (action: ZMLActionReload) => void,
  onUrlFailure?: (error: unknown) => void,
  { isViewOpen = () => true, watchRequest = identity }: ZMLActionHandlerOptions = {},
): PerformZMLAction => {
  /** The next action of the same key replaces the one that waits, and answers for its operations. */
  const debounced = new Map<
    string,
    { timer: ReturnType<typeof setTimeout>; operationIds: readonly string[] }
  >();

  let toast = { message: '', endsAt: 0 };
  /** Quick presses fail one by one, but one toast is enough for those with the same message. */
  const showCartError = (error: unknown) => {
    const message =
      localizedMessageOfError(serverErrorOf(error)) ?? LumtorError.generic.getMessage();
    const now = performance.now();
    if (message === toast.message && now < toast.endsAt) return;
    toast = { message, endsAt: now + toastDuration * 1000 };
    dependencies.onShowToast(viewId, message, toastDuration);
  };

  const sendRequest = (action: ZMLActionURL | ZMLActionEndpoint, chain: Chain) => {
    const { operationIds } = chain;
    // The cart store has no timer, so a failed change would stay until the next one.
    const rollBackCart = () => CartRepository.getInstance().discardOperations(operationIds);
    if (chain.isPolling && !isViewOpen()) {
      rollBackCart();
      return;
    }
    if (chain.followsResponse && ++chain.chainedRequests.count > MAX_CHAINED_REQUESTS) {
      reportError(new Error(`ZML action loop stopped after ${MAX_CHAINED_REQUESTS} requests`));
      rollBackCart();
      return;
    }

    const onError = (error: unknown) => {
      if (operationIds.length === 0) return;
      if (rollBackCart()) showCartError(error);
      // The server may have changed its cart, and only the response got lost.
      if (!isRefusal(error)) dependencies.onRefresh(viewId, 'CART', {});
    };
    const watch: WatchZMLRequest = (request) => request.pipe(tap({ error: onError }), watchRequest);
    const performResponse = performIn({ ...chain, followsResponse: true });
    if (action.actionType === ZMLActionType.Url) {
      performZMLUrlAction(action, performResponse, onUrlFailure, watch);
    } else {
      performZMLEndpointAction(action, performResponse, watch);
    }
  };

  const runPerformer = (action: Exclude<ZMLAction, ZMLActionCallback>, chain: Chain) => {
    switch (action.actionType) {
      case ZMLActionType.Open:
        return performZMLOpenAction(action, viewId, dependencies);
      case ZMLActionType.Close:
        return performZMLCloseAction(action, viewId, dependencies);
      case ZMLActionType.Copy:
        return performZMLCopyAction(action, dependencies);
      case ZMLActionType.Event:
        return performZMLEventAction(action, viewId, dependencies, performIn(chain));
      case ZMLActionType.Endpoint:
      case ZMLActionType.Url:
        return sendRequest(action, chain);
      case ZMLActionType.HapticFeedback:
        return performZMLHapticFeedbackAction(action, dependencies);
      case ZMLActionType.ModifyCart:
        return handleModifyCartAction(action, dependencies);
      case ZMLActionType.SetCart:
        handleSetCartAction(action, dependencies);
        // Also confirms the presses that a later one of the same burst has replaced.
        return CartRepository.getInstance().confirmOperations(chain.operationIds);
      case ZMLActionType.Reload:
        return onReload(action);
      case ZMLActionType.ClearSearch:
        return performZMLClearSearchAction(viewId, dependencies);
    }
  };

  /** Performs an action immediately, ignoring its own `debounce`. */
  const performIn =
    (chain: Chain): PerformZMLAction =>
    (action, input) => {
      let result: unknown;
      if (action.actionType === ZMLActionType.Callback) result = action.callback(input);
      else runPerformer(action, chain);
      if (!action.onNext) return;
      const operationIds = isModifyCartAction(action)
        ? [...chain.operationIds, action.operationId]
        : chain.operationIds;
      schedule(action.onNext, result, { ...chain, operationIds });
    };

  const schedule = (action: ZMLAction, input: unknown, chain: Chain): void => {
    const { debounce } = action;
    if (!debounce || !(debounce.delay > 0)) {
      performIn(chain)(action, input);
      return;
    }

    const key = debounce.key || getZMLActionHash(action);
    const replaced = debounced.get(key);
    clearTimeout(replaced?.timer);
    const operationIds = [...new Set([...(replaced?.operationIds ?? []), ...chain.operationIds])];
    const isSameCustomer = SessionManager.getInstance().captureCustomer();
    const timer = setTimeout(() => {
      debounced.delete(key);
      // It must not go out with the next customer's token.
      if (!isSameCustomer()) return;
      const delayed = {
        ...chain,
        operationIds,
        chainedRequests: { count: 0 },
        isPolling: chain.followsResponse,
      };
      attemptAction(() => performIn(delayed)(action, input));
    }, debounce.delay);
    debounced.set(key, { timer, operationIds });
  };

  return (action, input) =>
    schedule(action, input, { chainedRequests: { count: 0 }, operationIds: [] });
};
