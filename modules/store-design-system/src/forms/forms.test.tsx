import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { ValidationStatus } from 'lumtor-store-core';
import { createRef } from 'react';
import { Keyboard, type TextInput as PlatformTextInput, StyleSheet } from 'react-native';
import { Icon } from '../layout';
import { Color } from '../theme';
import { Checkbox, CheckmarkItem, CodeInput, RadioButton, SearchTextInput } from '.';
import type { CheckboxProps } from './Checkbox';

const styleOf = (view: typeof screen.root) => StyleSheet.flatten(view.props.style);

beforeEach(() => jest.useFakeTimers());

describe('Checkbox', () => {
  const Invalid = { status: ValidationStatus.Invalid };

  it.each<[string, CheckboxProps, string, string]>([
    ['open', {}, Color.Grey3, Color.Grey4],
    ['ticked', { isChecked: true }, Color.Green1, Color.Grey4],
    [
      'checked with a custom colour',
      { color: Color.Grey5, isChecked: true },
      Color.Grey5,
      Color.Grey5,
    ],
    ['unchecked with a custom colour', { color: Color.Grey5 }, Color.Grey3, Color.Grey5],
    ['invalid', Invalid, Color.Red1, Color.Red1],
    ['invalid and checked', { ...Invalid, isChecked: true }, Color.Red1, Color.Red1],
  ])('has the right colours when %s', (_case, props, boxColor, labelColor) => {
    render(<Checkbox {...props} label="I agree" />);
    const box = styleOf(screen.getByTestId('Checkbox.Icon'));
    expect(box.borderColor).toBe(boxColor);
    expect(box.backgroundColor).toBe(props.isChecked ? boxColor : undefined);
    expect(screen.UNSAFE_queryAllByType(Icon)).toHaveLength(props.isChecked ? 1 : 0);
    expect(styleOf(screen.getByText('I agree')).color).toBe(labelColor);
  });

  it('is pressable on box and label, but is one accessibility element', async () => {
    const onPress = jest.fn();
    const hint = 'Double tap to agree';
    render(
      <Checkbox
        accessibilityHint={hint}
        isChecked
        label="I agree"
        onPress={onPress}
        testID="Terms"
      />,
    );
    await userEvent.press(screen.getByTestId('Terms.Icon'));
    await userEvent.press(screen.getByTestId('Terms.Label'));
    expect(onPress).toHaveBeenCalledTimes(2);
    const box = screen.getByRole('checkbox', { checked: true, name: 'I agree' });
    expect(box.props.accessibilityHint).toBe(hint);
  });
});

it('renders CheckmarkItem with or without a label', () => {
  render(<CheckmarkItem />);
  expect(screen.toJSON()).toMatchObject({ children: [expect.anything()] });
  screen.rerender(<CheckmarkItem label="Free delivery" />);
  expect(screen.getByText('Free delivery')).toBeTruthy();
});

describe('CodeInput', () => {
  const onTextChange = jest.fn();
  const renderCodeInput = () => {
    onTextChange.mockClear();
    render(
      <CodeInput accessibilityLabel="Code" length={6} onTextChange={onTextChange} testID="code" />,
    );
  };
  const cells = () => screen.getAllByPlaceholderText('-').map(({ props }) => props.value || '-');
  const field = () => screen.UNSAFE_getByProps({ textContentType: 'oneTimeCode' });
  const type = (text: string) => fireEvent.changeText(field(), text);

  it('shows each digit in its cell and reports the code', () => {
    renderCodeInput();
    expect(cells()).toEqual(['-', '-', '-', '-', '-', '-']);
    for (const text of ['4', '472910', '47291', '']) type(text);
    expect(onTextChange.mock.calls).toEqual([['4'], ['472910'], ['47291'], ['']]);
    type('47');
    expect(cells()).toEqual(['4', '7', '-', '-', '-', '-']);
    expect(screen.getByLabelText('Code').props.accessibilityValue).toEqual({ text: '4 7' });
  });

  it.each(['1234567', '12a', '12 3', '٣'])('rejects the input "%s"', (text) => {
    renderCodeInput();
    type('12');
    type(text);
    expect(onTextChange.mock.calls).toEqual([['12']]);
    expect(cells().join('')).toBe('12----');
  });

  it('opens the keyboard again for a screen reader, and leaves an open one alone', () => {
    const keyboard = jest.spyOn(Keyboard, 'isVisible').mockReturnValue(false);
    renderCodeInput();
    // As on Android, where closing the keyboard leaves the focus in the input.
    let isFocused = false;
    const commands: string[] = [];
    const { blur, focus } = field().instance;
    blur.mockImplementation(() => {
      if (isFocused) commands.push('blur');
      isFocused = false;
    });
    focus.mockImplementation(() => {
      if (!isFocused) commands.push('focus');
      isFocused = true;
    });
    const activate = () =>
      fireEvent(screen.getByLabelText('Code'), 'accessibilityAction', {
        nativeEvent: { actionName: 'activate' },
      });

    activate();
    expect(commands).toEqual(['focus']);
    activate();
    expect(commands).toEqual(['focus', 'blur', 'focus']);
    keyboard.mockReturnValue(true);
    activate();
    expect(commands).toHaveLength(3);
    keyboard.mockRestore();
  });

  it('keeps the invisible input opaque enough for iOS hit testing', () => {
    renderCodeInput();
    expect(styleOf(field()).opacity).toBeGreaterThan(0.01);
  });
});

describe('RadioButton', () => {
  it.each([
    ['checked', 'RadioButton.Checked', Color.Green1],
    ['unchecked', 'RadioButton.Unchecked', Color.Grey3],
    ['loading', 'RadioButton.Loading', undefined],
  ] as const)('reports its value while %s', async (status, testID, borderColor) => {
    const onPress = jest.fn();
    render(
      <RadioButton
        color={Color.Green1}
        onPress={onPress}
        status={status}
        testID="option"
        uncheckedColor={Color.Grey3}
        value={7}
      />,
    );
    expect(styleOf(screen.getByTestId(testID))?.borderColor).toBe(borderColor);
    const option = screen.getByTestId('option');
    expect(option.props.hitSlop).toEqual({ bottom: 10, left: 10, right: 10, top: 10 });
    await userEvent.press(option);
    expect(onPress.mock.calls).toEqual([[7]]);
  });
});

it('SearchTextInput has a search key and forwards its ref', () => {
  const onChangeText = jest.fn();
  const field = createRef<PlatformTextInput>();
  render(
    <SearchTextInput onChangeText={onChangeText} placeholder="Search" ref={field} testID="s" />,
  );
  fireEvent.changeText(screen.getByTestId('s'), 'Germany');
  expect(onChangeText).toHaveBeenCalledWith('Germany');
  expect(styleOf(screen.getByPlaceholderText('Search')).paddingLeft).toBe(48);
  expect(field.current).toHaveProperty('focus');
});
