import { useSyncExternalStore } from 'react';
import type { Store } from './store';

// Separate from store.ts, which plain Node.js loads without React.
export const useStore = <State>(store: Store<State>): State =>
  useSyncExternalStore(store.subscribe, store.get);
