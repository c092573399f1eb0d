import {
  isRecord,
  RepositoryProviderImpl,
  type ZMLAction,
  type ZMLActionEndpoint,
  type ZMLActionURL,
} from 'lumtor-store-core';
import { identity, type MonoTypeOperatorFunction } from 'rxjs';
import { attemptAction } from './attemptAction';
import type { PerformZMLAction } from './PerformZMLAction';

/** Lets a host follow the requests that its actions make. */
export type WatchZMLRequest = MonoTypeOperatorFunction<unknown>;

/** Whatever it lacks shows when it is performed; an answer without content is no action. */
const isAction = (answer: unknown): answer is ZMLAction => isRecord(answer);

/** The server's answer is the next action. */
export const performZMLUrlAction = (
  { path, payload }: ZMLActionURL,
  perform: PerformZMLAction,
  onFailure?: (error: unknown) => void,
  watch: WatchZMLRequest = identity,
): void => {
  const { asyncZMLRepository } = RepositoryProviderImpl.getInstance();
  watch(asyncZMLRepository.executeZMLAction(path, payload)).subscribe({
    next: (answer) => attemptAction(() => isAction(answer) && perform(answer)),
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
    next: (answer) => attemptAction(() => onSuccess && perform(onSuccess, answer)),
    error: (error) => attemptAction(() => onError && perform(onError, error)),
  });
};
