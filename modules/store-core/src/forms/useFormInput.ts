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
  /** Absent until the value was validated, so that typing never submits a form. */
  status?: ValidationStatus;
  errors: FormInputError[];
}

const validated = <Value>(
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
 * One field of a form: its state, a setter and `validate`. Each validation makes a new state, also
 * when nothing changed: forms submit in effects that watch it.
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
  // Handlers may set and validate before the view is drawn again.
  const latest = useRef(state);
  const latestRules = useRef(rules);
  latestRules.current = rules;

  const store = useCallback((next: FormInputState<Value>) => {
    latest.current = next;
    setState(next);
    return next;
  }, []);
  const setValue = useCallback((value: Value) => void store({ value, errors: [] }), [store]);
  const validate = useCallback(
    () => store(validated(latest.current.value, latestRules.current)),
    [store],
  );
  return [state, setValue, validate];
};
