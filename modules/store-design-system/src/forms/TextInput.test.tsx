import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { ValidationStatus } from 'lumtor-store-core';
import { createRef } from 'react';
import { TextInput as PlatformTextInput, StyleSheet, Text, View } from 'react-native';
import { AccessibilitySettingsContext } from '../accessibility';
import { Color } from '../theme';
import { TextInput, type TextInputProps } from '.';

const errors = [{ message: 'Enter your postcode', testID: 'postcode.error' }];
const { Invalid, Valid } = ValidationStatus;

const renderInput = (props: TextInputProps, isScreenReaderEnabled = false) =>
  render(
    <AccessibilitySettingsContext value={{ isScreenReaderEnabled }}>
      <TextInput testID="field" {...props} />
    </AccessibilitySettingsContext>,
  );
const field = () => screen.getByTestId('field');
const outline = () => StyleSheet.flatten(screen.getByTestId('text-input-outline').props.style);

beforeEach(() => jest.useFakeTimers());

it.each<[string, TextInputProps, string, string, boolean]>([
  ['by default', {}, Color.Grey3, Color.Grey5, false],
  ['valid', { status: Valid }, Color.Green1, Color.Grey5, false],
  ['invalid', { status: Invalid }, Color.Red1, Color.Red1, false],
  ['with an error', { errors }, Color.Red1, Color.Red1, true],
  ['with a hidden error', { errors, showErrorMessage: false }, Color.Red1, Color.Red1, false],
  ['when valid despite an error', { errors, status: Valid }, Color.Green1, Color.Grey5, true],
])('has the right colours %s', (_case, props, outlineColor, textColor, hasMessage) => {
  renderInput({ ...props, label: 'Postcode', value: '1011' });
  expect(outline().borderColor).toBe(outlineColor);
  expect(StyleSheet.flatten(field().props.style).color).toBe(textColor);
  expect(screen.queryByTestId('postcode.error') !== null).toBe(hasMessage);
});

it('has a black outline while focused, and calls onFocus and onBlur', () => {
  const [onBlur, onFocus] = [jest.fn(), jest.fn()];
  renderInput({ onBlur, onFocus });
  fireEvent(field(), 'focus', {});
  expect(outline().borderColor).toBe(Color.Black);
  fireEvent(field(), 'blur', {});
  expect(outline().borderColor).toBe(Color.Grey3);
  expect([onFocus.mock.calls.length, onBlur.mock.calls.length]).toEqual([1, 1]);
});

it('masks the displayed text and unmasks it for onChangeText', () => {
  const onChangeText = jest.fn();
  const maskFn = jest.fn((text: string) => text.replace(/(.{4})(?=.)/g, '$1 '));
  const unmaskFn = (text: string) => text.replaceAll(' ', '') || undefined;
  renderInput({ maskFn, onChangeText, placeholder: 'NL91ABNA', unmaskFn, value: 'DE8937' });
  expect(field().props.value).toBe('DE89 37');
  expect(field().props.placeholder).toBe('NL91 ABNA');
  for (const text of ['DE89 3704', ' ', '']) fireEvent.changeText(field(), text);
  expect(onChangeText.mock.calls).toEqual([['DE893704'], [''], ['']]);

  maskFn.mockClear();
  screen.unmount();
  renderInput({ maskFn, value: '' });
  expect(maskFn).not.toHaveBeenCalled();
  expect(field().props.value).toBe('');
});

it.each<[string, TextInputProps, string[]]>([
  ['nothing', {}, []],
  ['the validity icon', { hasValidityIcon: true, textContentType: 'password' }, ['ValidityIcon']],
  [
    'the password toggle',
    { rightIcon: <View />, textContentType: 'newPassword' },
    ['SecureInputIcon'],
  ],
  ["its caller's icon", { rightIcon: <View /> }, ['RightIcon']],
])('shows %s on the right', (_case, props, icons) => {
  renderInput(props);
  const found = screen.queryAllByTestId(/^TextInputField\./).map((icon) => icon.props.testID);
  expect(found).toEqual(icons.map((icon) => `TextInputField.${icon}`));
});

it('hides a password until the toggle is pressed', async () => {
  renderInput({ label: 'Password', textContentType: 'password', value: 'carrot' });
  expect(field().props.secureTextEntry).toBe(true);
  const toggle = screen.getByRole('switch', { checked: false, name: 'Show password' });
  await userEvent.press(toggle);
  expect(field().props.secureTextEntry).toBe(false);
  expect(screen.getByRole('switch', { checked: true })).toBeTruthy();
});

it('hides an inaccessible placeholder while a screen reader is on', () => {
  const sample = { hasInaccessiblePlaceholder: true, placeholder: 'NL91ABNA' };
  renderInput(sample);
  expect(field().props.placeholder).toBe('NL91ABNA');
  screen.unmount();
  renderInput(sample, true);
  expect(field().props.placeholder).toBeUndefined();
});

it('renders leftComponent instead of the floating label', () => {
  renderInput({ label: 'Phone number', leftComponent: <Text>{'+31'}</Text> });
  expect(screen.getByText('+31')).toBeTruthy();
  expect(screen.queryByText('Phone number')).toBeNull();
  expect(screen.getByLabelText('Phone number')).toBe(field());
  screen.unmount();
  const render = ({ value }: { value?: string }) => (
    <PlatformTextInput testID="own" value={value} />
  );
  renderInput({ leftComponent: <View />, render, value: '612' });
  expect(screen.getByTestId('own').props.value).toBe('612');
});

it('forwards its ref to the input', () => {
  const input = createRef<PlatformTextInput>();
  renderInput({ ref: input });
  expect(input.current).toHaveProperty('focus');
});

it('renders two equal error messages without a key collision', () => {
  const consoleError = jest.spyOn(console, 'error').mockImplementation(() => {});
  const required = { message: 'Required', testID: 'error' };
  render(<TextInput errors={[required, required]} />);
  const warnings = consoleError.mock.calls.map(([message]) => String(message));
  consoleError.mockRestore();
  expect(screen.getAllByText('Required')).toHaveLength(2);
  expect(warnings.filter((warning) => warning.includes('same key'))).toEqual([]);
});
