/*
 * Renders the name form with mocked callbacks and drives it through its test ids, as a user would.
 * The cases cover what a save leads to: no request for unchanged names, a submit with the text as
 * typed, local errors, or a refusal by the server.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilitySettingsContext, ToastProvider } from 'lumtor-store-design-system';
import { AccessibilityInfo } from 'react-native';
import { NameForm, type NameFormProps } from './NameForm';

/**
 * `props` is spread last and so wins over the defaults: an explicit `firstname: undefined`
 * replaces "Noor" and starts with an empty field.
 */
const setUp = (props: Partial<NameFormProps> = {}, isScreenReaderEnabled = false) => {
  const callbacks = {
    onComponentWillUnmount: jest.fn(),
    onSubmit: jest.fn(),
    onSubmitSuccess: jest.fn(),
  };
  const form = (error?: NameFormProps['error']) => (
    <AccessibilitySettingsContext value={{ isScreenReaderEnabled }}>
      <NameForm error={error} firstname="Noor" lastname="Visser" {...callbacks} {...props} />
    </AccessibilitySettingsContext>
  );
  render(form());
  return {
    ...callbacks,
    // Rerenders the mounted form with a new error object, as a parent would after a failed
    // request. Each call therefore counts as a change of `error`.
    refuse: (details: Record<string, unknown>) =>
      screen.rerender(form({ code: 'INVALID_DATA', details, message: 'Invalid' })),
  };
};
const type = (field: string, text: string) =>
  fireEvent.changeText(screen.getByTestId(`Profile.Name.${field}`), text);
const save = () => fireEvent.press(screen.getByTestId('Generic.Action.SaveButton'));
const error = (name: string) => screen.queryByTestId(`Generic.InputField.${name}`);

it('skips the request for unchanged names, and reports its unmount', () => {
  const { onComponentWillUnmount, onSubmit, onSubmitSuccess } = setUp();
  save();
  expect(onSubmitSuccess).toHaveBeenCalledTimes(1);
  expect(onSubmit).not.toHaveBeenCalled();
  expect(onComponentWillUnmount).not.toHaveBeenCalled();
  screen.unmount();
  expect(onComponentWillUnmount).toHaveBeenCalledTimes(1);
});

// A change of case or a trailing blank already counts as a change, and 50 characters are still
// accepted; the next test refuses 51.
it.each(['noor', 'Noor ', 'x'.repeat(50)])(
  'submits "%s" as typed, on the return key',
  (firstname) => {
    const { onSubmit } = setUp();
    type('FirstName', firstname);
    fireEvent(screen.getByTestId('Profile.Name.LastName'), 'submitEditing');
    expect(onSubmit.mock.calls).toEqual([[{ firstname, lastname: 'Visser' }]]);
  },
);

it.each([true, false])(
  'shows both errors, and reads out the first once (with a screen reader: %s)',
  (isOn) => {
    // The mock is shared between the cases, so calls from the previous one have to be cleared.
    const announce = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions).mockClear();
    const { onSubmit } = setUp({ firstname: undefined }, isOn);
    type('LastName', 'x'.repeat(51));
    save();
    const message = error('FirstNameInputField.HelperEmpty')?.props.children;
    expect(message).toBeTruthy();
    expect(error('LastNameInputField.HelperMaxCharacter')).toBeOnTheScreen();
    // One announcement is expected with the screen reader flag off too, although `submit` then
    // returns before its own call to `announceError`.
    expect(announce.mock.calls.map(([text]) => text)).toEqual([message]);
    expect(onSubmit).not.toHaveBeenCalled();
  },
);

it("shows the server's message under the field that it names, and otherwise a toast", () => {
  const showToast = jest.spyOn(ToastProvider.getInstance(), 'show').mockImplementation();
  const { refuse } = setUp();
  refuse({ field: 'last_name', localized_message: 'Not a name' });
  expect(error('LastNameInputField.ValidationError')).toHaveTextContent('Not a name');
  expect(error('FirstNameInputField.ValidationError')).not.toBeOnTheScreen();
  expect(showToast).not.toHaveBeenCalled();
  // The field is known but there is no message to put under it, so this gives a toast, as does the
  // unknown field "phone" below.
  refuse({ field: 'first_name' });
  refuse({ field: 'phone', localized_message: 'Not a number' });
  expect(showToast).toHaveBeenCalledTimes(2);
});
