import { useSyncExternalStore } from 'react';
import type { Store } from './store';

// Separate from store.ts, which plain Node.js loads without React.
export const useStore = <State>(store: Pick<Store<State>, 'get' | 'subscribe'>): State =>
  useSyncExternalStore(store.subscribe, store.get);
