import { isRecord, updateOrMergeValueInObservable } from 'lumtor-store-core';
import { observable, runInAction } from 'mobx';
import { defaultStateStorage, readOwn } from '../stores';
import type { InternalState, InternalStateUpdate } from './PageData';

/** The live state of a page view's boundaries. The server's values only seed it. */
export const getOrCreateInternalState = (
  pageViewID: string,
  serverState: InternalState,
  storage = defaultStateStorage,
): InternalState => {
  const existing = storage.get(pageViewID);
  if (existing) return existing;
  // `observable` copies plain data at every depth.
  const created = observable(serverState);
  storage.set(pageViewID, created);
  return created;
};

/** Adds a new boundary or resets a stale one. Fields that the server did not send stay. */
export const updateStateBoundarySlice = (
  liveState: InternalState,
  boundaryId: string,
  serverState: Record<string, unknown>,
  isStale: boolean,
): void =>
  runInAction(() => {
    const boundary = readOwn(liveState, boundaryId);
    if (!isRecord(boundary)) {
      updateOrMergeValueInObservable(liveState, boundaryId, serverState, true);
    } else if (isStale) {
      for (const [field, value] of Object.entries(serverState)) {
        updateOrMergeValueInObservable(boundary, field, value, true);
      }
    }
  });

export const updateInternalState = (
  liveState: InternalState,
  serverState: InternalState,
  update: InternalStateUpdate,
): void =>
  runInAction(() => {
    for (const [id, state] of Object.entries(serverState)) {
      updateStateBoundarySlice(liveState, id, state, update[id]?.isStale ?? false);
    }
  });
