/**
 * Holds one state and tells its listeners when an update gives back a different reference. A
 * change therefore has to build a new object: one altered in place counts as no change.
 */
export interface Store<State> {
  get(): State;
  update(change: (state: State) => State): void;
  /** Gives back what ends the subscription. */
  subscribe(listener: () => void): () => void;
}

export const createStore = <State>(first: State): Store<State> => {
  let state = first;
  const listeners = new Set<() => void>();
  return {
    get: () => state,
    update(change) {
      const next = change(state);
      if (next === state) return;
      state = next;
      // Runs over a copy, so a listener can end or add subscriptions meanwhile without changing
      // this round.
      for (const listener of [...listeners]) listener();
    },
    subscribe(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
};
