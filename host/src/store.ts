/**
 * Holds one state and calls the subscribers after it was replaced. A reducer that returns the
 * state it was given ends the update silently, so it must not alter that object in place.
 */
export interface Store<State> {
  get(): State;
  update(reducer: (state: State) => State): void;
  /** Returns the unsubscribe function. */
  subscribe(listener: () => void): () => void;
}

export const createStore = <State>(initialState: State): Store<State> => {
  let state = initialState;
  const listeners = new Set<() => void>();
  return {
    get: () => state,
    update(reducer) {
      const next = reducer(state);
      if (next === state) return;
      state = next;
      // The copy fixes who is called in this round, even if a listener unsubscribes another.
      for (const listener of [...listeners]) listener();
    },
    subscribe(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
};
