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
