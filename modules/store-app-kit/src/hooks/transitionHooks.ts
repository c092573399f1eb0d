import { useLatestCallback } from 'lumtor-store-design-system';
import { useEffect, useRef } from 'react';

/** Calls `onChange` once each time `value` is replaced: not on mount, nor on other re-renders. */
export const useOnChange = <Value>(value: Value, onChange: (value: Value) => void): void => {
  const previous = useRef(value);
  useEffect(() => {
    if (previous.current === value) return;
    previous.current = value;
    onChange(value);
  });
};

/** Calls `callback` once each time `flag` becomes true, and on mount if it already is. */
export const useWhen = (flag: boolean, callback: () => void): void => {
  const onTrue = useLatestCallback(callback);
  useEffect(() => {
    if (flag) onTrue();
  }, [flag, onTrue]);
};
