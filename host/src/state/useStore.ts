/*
 * Renders a component again when the store's state is replaced by another reference.
 */
import { useSyncExternalStore } from 'react';
import type { Store } from './createStore';

export const useStore = <State>(store: Store<State>): State =>
  useSyncExternalStore(store.subscribe, store.get);
