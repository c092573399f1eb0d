/*
 * Drives the form hooks through test renders and checks the state they return. A helper renders
 * one field whose required rule can be switched off by a prop, and wraps typing and validation in
 * act so that React has applied the update before the next assertion. The last test checks that
 * focusing is deferred and that unmounting cancels it.
 */
import { act, renderHook } from '@testing-library/react-native';
import { type FormInputRule, useAutoFocus, useFormInput, ValidationStatus, validators } from '.';
import { afterInteractions } from './afterInteractions';

const missing = { message: 'Enter a code', testID: 'missing' };
const tooLong = { message: 'At most 3', testID: 'tooLong' };
const maxThree = (value: unknown) => validators.maxLength(value, 3);
/**
 * The last rule has no error, so 1234 breaks two rules but yields only tooLong.
 */
const rules = (optional = false): FormInputRule<string>[] => [
  { validator: validators.required, error: missing, disabled: optional },
  { validator: maxThree, error: tooLong },
  { validator: maxThree },
];

/** Runs `action` in `act` and returns its result. */
const actAndReturn = <Result,>(action: () => Result): Result => {
  const results: Result[] = [];
  act(() => void results.push(action()));
  return results[0] as Result;
};

const renderField = (initial: string) => {
  const { result, rerender } = renderHook(
    (props: { optional: boolean }) => useFormInput(initial, rules(props.optional)),
    { initialProps: { optional: false } },
  );
  return {
    result,
    rerender,
    // Looks up result.current on each call; a value captured earlier would be that of an old
    // render.
    state: () => result.current[0],
    type: (value: string) => actAndReturn(() => result.current[1](value)),
    validate: () => actAndReturn(() => result.current[2]()),
  };
};

it('validates synchronously and returns the errors of the failed rules', () => {
  const { state, type, validate } = renderField('');
  expect(state()).toEqual({ value: '', errors: [] });
  expect(validate()).toEqual({ value: '', status: ValidationStatus.Invalid, errors: [missing] });
  type('1234');
  expect(state()).toEqual({ value: '1234', errors: [] });
  expect(validate()).toEqual({
    value: '1234',
    status: ValidationStatus.Invalid,
    errors: [tooLong],
  });
});

it('creates a new state object on every validation, so that a second press submits again', () => {
  const { state, validate } = renderField('123');
  const first = validate();
  expect(first.status).toBe(ValidationStatus.Valid);
  expect(state()).toBe(first);
  // Identity is what counts here: effects that depend on the state run again only for a new
  // object.
  expect(validate()).not.toBe(first);
  expect(state()).toEqual(first);
});

it('validates the latest value with the rules of the latest render', () => {
  const { result, rerender, validate } = renderField('');
  rerender({ optional: true });
  // The empty text now passes, as the required rule is off and its length 0 is within 3.
  expect(validate().status).toBe(ValidationStatus.Valid);
  act(() => {
    const [, setValue, validate] = result.current;
    // No re-render happens between these two calls, so validate must take 1234 from the ref, not
    // from the rendered state.
    setValue('1234');
    expect(validate().errors).toEqual([tooLong]);
  });
});

it.each([
  ['focuses the input after interactions', false, 1],
  ['does not focus the input after unmount', true, 0],
])('%s', async (_, unmounts, times) => {
  const input = { current: { focus: jest.fn() } };
  const { unmount } = renderHook(() => useAutoFocus(input));
  expect(input.current.focus).not.toHaveBeenCalled();
  if (unmounts) unmount();
  // Callbacks run in order, so the hook's has had its turn by then.
  await new Promise<void>((resolve) => afterInteractions(resolve));
  expect(input.current.focus).toHaveBeenCalledTimes(times);
});
