import { act, renderHook } from '@testing-library/react-native';
import { type FormInputRule, useAutoFocus, useFormInput, ValidationStatus, validators } from '.';

const missing = { message: 'Enter a code', testID: 'missing' };
const tooLong = { message: 'At most 3', testID: 'tooLong' };
const maxThree = (value: unknown) => validators.maxLength(value, 3);
const rules = (optional = false): FormInputRule<string>[] => [
  { validator: validators.required, error: missing, disabled: optional },
  { validator: maxThree, error: tooLong },
  { validator: maxThree },
];

/** `act` itself hands back no result. */
const acted = <Result,>(action: () => Result): Result => {
  const results: Result[] = [];
  act(() => void results.push(action()));
  return results[0] as Result;
};

const field = (initial: string) => {
  const { result, rerender } = renderHook(
    (props: { optional: boolean }) => useFormInput(initial, rules(props.optional)),
    { initialProps: { optional: false } },
  );
  return {
    result,
    rerender,
    state: () => result.current[0],
    type: (value: string) => acted(() => result.current[1](value)),
    validate: () => acted(() => result.current[2]()),
  };
};

it('answers a validation at once with the errors of the failed rules', () => {
  const { state, type, validate } = field('');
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

it('makes a new state with each validation, so that a second press submits again', () => {
  const { state, validate } = field('123');
  const first = validate();
  expect(first.status).toBe(ValidationStatus.Valid);
  expect(state()).toBe(first);
  expect(validate()).not.toBe(first);
  expect(state()).toEqual(first);
});

it('applies the rules of the latest drawing to the value of this moment', () => {
  const { result, rerender, validate } = field('');
  rerender({ optional: true });
  expect(validate().status).toBe(ValidationStatus.Valid);
  act(() => {
    const [, setValue, validate] = result.current;
    setValue('1234');
    expect(validate().errors).toEqual([tooLong]);
  });
});

it.each([
  ['focuses the input after the interactions', false, 1],
  ['leaves the input alone when the view has gone', true, 0],
])('%s', async (_, leaves, times) => {
  const input = { current: { focus: jest.fn() } };
  const { unmount } = renderHook(() => useAutoFocus(input));
  expect(input.current.focus).not.toHaveBeenCalled();
  if (leaves) unmount();
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(input.current.focus).toHaveBeenCalledTimes(times);
});
