import { useCallback, useRef, useState } from 'react';
import { ValidationStatus } from './validators';

export interface FormInputError {
  message: string;
  testID: string;
}

export interface FormInputRule<Value> {
  validator: (value: Value) => ValidationStatus;
  error?: FormInputError;
  disabled?: boolean;
}

export interface FormInputState<Value> {
  value: Value;
  /** Undefined until `validate` is called, and reset by `setValue`, so typing never submits. */
  status?: ValidationStatus;
  errors: FormInputError[];
}

const runRules = <Value>(
  value: Value,
  rules: readonly FormInputRule<Value>[],
): FormInputState<Value> => {
  const failed = rules.filter(
    ({ validator, disabled }) => !disabled && validator(value) === ValidationStatus.Invalid,
  );
  return {
    value,
    status: failed.length > 0 ? ValidationStatus.Invalid : ValidationStatus.Valid,
    errors: failed.flatMap(({ error }) => error ?? []),
  };
};

/**
 * State for one form field. Every `validate` call creates a new state object, even if nothing
 * changed, because forms submit from effects that depend on it.
 */
export const useFormInput = <Value>(
  initialValue: Value,
  rules: readonly FormInputRule<NoInfer<Value>>[],
): [
  state: FormInputState<Value>,
  setValue: (value: Value) => void,
  validate: () => FormInputState<Value>,
] => {
  const [state, setState] = useState<FormInputState<Value>>({ value: initialValue, errors: [] });
  // A handler may call `setValue` and then `validate` before the next re-render.
  const latest = useRef(state);
  const latestRules = useRef(rules);
  latestRules.current = rules;

  const commit = useCallback((next: FormInputState<Value>) => {
    latest.current = next;
    setState(next);
    return next;
  }, []);
  const setValue = useCallback((value: Value) => void commit({ value, errors: [] }), [commit]);
  const validate = useCallback(
    () => commit(runRules(latest.current.value, latestRules.current)),
    [commit],
  );
  return [state, setValue, validate];
};
