// Hooks whose result keeps its identity while it stays equal, so that nothing memoized on
// it is rebuilt.
import { compareStructural } from 'mobx';
import { useCallback, useEffect, useState } from 'react';
import { type EdgeInsets, useSafeAreaInsets } from 'react-native-safe-area-context';

const INSETS_DEBOUNCE_MS = 50;

/** Like `useState`, but the setter ignores a value that equals the current one. */
export const useUniqueState = <Value>(initial: Value): [Value, (value: Value) => void] => {
  const [value, setValue] = useState(initial);
  const setUniqueValue = useCallback(
    (next: Value) => setValue((current) => (compareStructural(current, next) ? current : next)),
    [],
  );
  return [value, setUniqueValue];
};

export const useStableValue = <Value>(
  value: Value,
  isEqual: (a: Value, b: Value) => boolean = compareStructural,
): Value => {
  const [stable, setStable] = useState(value);
  if (isEqual(stable, value)) return stable;
  setStable(value);
  return value;
};

export const useDebouncedSafeAreaInsets = (): EdgeInsets => {
  const insets = useSafeAreaInsets();
  const [debounced, setDebounced] = useUniqueState(insets);

  useEffect(() => {
    if (compareStructural(insets, debounced)) return;
    const timer = setTimeout(() => setDebounced(insets), INSETS_DEBOUNCE_MS);
    return () => clearTimeout(timer);
  }, [insets, debounced, setDebounced]);

  return debounced;
};
