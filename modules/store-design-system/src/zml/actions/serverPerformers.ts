import {
  isRecord,
  RepositoryProviderImpl,
  type ZMLAction,
  type ZMLActionEndpoint,
  type ZMLActionURL,
} from 'lumtor-store-core';
import { identity, type MonoTypeOperatorFunction } from 'rxjs';
import { attemptAction } from './attemptAction';
import type { PerformZMLAction } from './types';

/** An RxJS operator applied to each request, for example to track a loading state. */
export type WatchZMLRequest = MonoTypeOperatorFunction<unknown>;

/** Missing fields surface when the action is performed. An empty body is not an action. */
const isAction = (response: unknown): response is ZMLAction => isRecord(response);

/** The response is performed as the next action. */
export const performZMLUrlAction = (
  { path, payload }: ZMLActionURL,
  perform: PerformZMLAction,
  onFailure?: (error: unknown) => void,
  watch: WatchZMLRequest = identity,
): void => {
  const { asyncZMLRepository } = RepositoryProviderImpl.getInstance();
  watch(asyncZMLRepository.executeZMLAction(path, payload)).subscribe({
    next: (response) => attemptAction(() => isAction(response) && perform(response)),
    error: (error) => attemptAction(() => onFailure?.(error)),
  });
};

export const performZMLEndpointAction = (
  { url, method, body, onSuccess, onError }: ZMLActionEndpoint,
  perform: PerformZMLAction,
  watch: WatchZMLRequest = identity,
): void => {
  const { asyncZMLRepository } = RepositoryProviderImpl.getInstance();
  watch(asyncZMLRepository.executeZMLEndpointAction(url, method, body)).subscribe({
    next: (response) => attemptAction(() => onSuccess && perform(onSuccess, response)),
    error: (error) => attemptAction(() => onError && perform(onError, error)),
  });
};
