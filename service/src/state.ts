/** Everything that requests have changed in one running service. A reset clears it. */
export type State = Map<unknown, unknown>;

export interface HasState {
  state: State;
}

/**
 * Declares a piece of mutable state and returns its getter. The value is created on first use,
 * per running service, and again after a reset.
 *
 *     const getNotes = defineState(() => new Map<string, string>());
 *     getNotes(request).set(id, text);
 */
export function defineState<T>(create: () => T): (owner: HasState) => T {
  return ({ state }) => {
    if (!state.has(create)) state.set(create, create());
    return state.get(create) as T;
  };
}

/** Like `defineState`, with a separate value for each customer. */
export function defineCustomerState<T>(create: (customerId: string) => T) {
  const getValues = defineState(() => new Map<string, T>());
  return (request: HasState & { customer: { id: string } }): T => {
    const values = getValues(request);
    const { id } = request.customer;
    if (!values.has(id)) values.set(id, create(id));
    return values.get(id) as T;
  };
}

export function increment(counters: Map<string, number>, key: string): number {
  const next = (counters.get(key) ?? 0) + 1;
  counters.set(key, next);
  return next;
}
