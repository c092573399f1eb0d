import {
  createContext,
  use,
  useCallback,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';
import { IsClosedContext } from './ClosableContent';

interface Entry {
  value: unknown;
  /** The document's value that `value` replaced. */
  initial: unknown;
  /** The slots that have started to load since the customer set `value`. */
  sentSlots?: Set<string>;
}

/**
 * The local state of a page's controls. It outlives views that lists unmount or recycle. The page
 * drops it with `forget` once a component is hidden or has left the page.
 */
export class PreservedStates {
  private readonly entries = new Map<string, Entry>();
  private readonly listeners = new Set<() => void>();

  get(key: string): Entry | undefined {
    return this.entries.get(key);
  }

  set(key: string, entry: Entry | undefined): void {
    if (entry) this.entries.set(key, entry);
    else this.entries.delete(key);
    for (const listener of this.listeners) listener();
  }

  /** The state of a control and of those inside it, or of all controls in a component. */
  forget(key: string): void {
    this.deleteWhere((other) => other.startsWith(`${key}\n`));
  }

  /** Call this when a slot of the page starts to load. */
  markAsSent(slotId: string): void {
    for (const entry of this.entries.values()) {
      entry.sentSlots ??= new Set();
      entry.sentSlots.add(slotId);
    }
  }

  /**
   * For a component that has been fetched again with a slot. Its new values take account of what was
   * set before the request. State without a value in the document stays, such as open accordions.
   */
  restoreDocumentValues(componentId: string, slotId: string): void {
    this.deleteWhere(
      (key, { initial, sentSlots }) =>
        initial !== undefined &&
        sentSlots?.has(slotId) === true &&
        key.startsWith(`${componentId}\n`),
    );
  }

  private deleteWhere(matches: (key: string, entry: Entry) => boolean): void {
    for (const [key, entry] of this.entries) if (matches(key, entry)) this.set(key, undefined);
  }

  readonly subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };
}

export const PreservedStatesContext = createContext<PreservedStates | undefined>(undefined);

/**
 * Identifies a control within the nearest `PreservedStatesContext`: the id of its page component, and
 * in a markup document its place there, with a line break before each level.
 */
export const PreservedStateKey = createContext<string | undefined>(undefined);

/**
 * Like `useState`, but views with the same key share the value, and it is still there when such a
 * view mounts again. A new `initial` replaces it. Without a key, it is the component's own.
 */
export const usePreservedState = <Value>(
  initial: Value,
  name = '',
): [Value, (value: Value) => void] => {
  const sharedStates = use(PreservedStatesContext);
  const controlKey = use(PreservedStateKey);
  const [ownStates] = useState(() => new PreservedStates());
  const states = (controlKey !== undefined && sharedStates) || ownStates;
  const key = `${controlKey}\n${name}`;

  const entry = useSyncExternalStore(states.subscribe, () => states.get(key));
  const isReplaced = entry !== undefined && !Object.is(entry.initial, initial);
  useEffect(() => {
    if (isReplaced) states.set(key, undefined);
  }, [isReplaced, key, states]);

  const isClosed = use(IsClosedContext);
  const renderedEntry = useRef(entry);
  useLayoutEffect(() => {
    renderedEntry.current = entry;
  }, [entry]);
  useLayoutEffect(
    () => () => {
      const latest = states.get(key);
      // Its own press has closed the modal, so it never sees the document's next value. If the document
      // has none, nothing else knows what the customer has set.
      if (isClosed.current && latest !== renderedEntry.current && latest?.initial !== undefined) {
        states.set(key, undefined);
      }
    },
    [isClosed, key, states],
  );

  const setValue = useCallback(
    (value: Value) => states.set(key, { initial, value }),
    [initial, key, states],
  );
  return [entry && !isReplaced ? (entry.value as Value) : initial, setValue];
};
