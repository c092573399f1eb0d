/*
 * Tests the buttons as the folder's index exports them: box styles, loading and disabled states,
 * affix placement, rich-text titles and the texts of icon buttons. Styles are flattened before
 * they are compared, and the filled-button tests find their box by the test id they pass in. The
 * icon button tests depend on the German locale, which they set on the shared `LocaleManager`
 * before they run.
 */
import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { FontWeight, Locale, LocaleManager } from 'lumtor-store-core';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Icon } from '../layout';
import { Color } from '../theme';
import {
  BackButton,
  type ButtonProps,
  CloseButton,
  DeleteButton,
  FilledButton,
  FilledButtonWithAffixes,
  OutlinedButton,
  OverflowButton,
  TextButton,
} from '.';

/**
 * A style may be a nested list; flattening merges it into one object in which later entries win.
 */
const styleOf = (view: typeof screen.root) => StyleSheet.flatten(view.props.style);
// A rich-text title inherits its button's test id; the button is the first match.
const box = () => StyleSheet.flatten(screen.getAllByTestId('button')[0]?.props.style);
const affixes = { leftAffix: <View testID="left" />, rightAffix: <View testID="right" /> };

describe('filled buttons', () => {
  // A row holds the case name, component, props, expected box and title colour. The outlined row
  // passes a green fill and still expects a white box with a red border, so the fill must have no
  // effect there.
  it.each([
    [
      'filled',
      FilledButton,
      {},
      { backgroundColor: Color.Red1, borderWidth: 0, paddingHorizontal: 16 },
      Color.White,
    ],
    [
      'a custom colour',
      FilledButton,
      { borderRadius: 24, fillColor: Color.Green1, height: 'auto' as const },
      { backgroundColor: Color.Green1, borderRadius: 24, height: 'auto' },
      Color.White,
    ],
    [
      'outlined',
      OutlinedButton,
      { fillColor: Color.Green1 },
      { backgroundColor: Color.White, borderColor: Color.Red1, borderRadius: 4, borderWidth: 2 },
      Color.Red1,
    ],
    [
      'rich text',
      FilledButtonWithAffixes,
      { alignSelf: 'center' as const },
      { alignSelf: 'center', backgroundColor: Color.Red1, height: 48, paddingHorizontal: 8 },
      Color.Grey5,
    ],
  ])('renders the style for %s', (_case, Button, props: ButtonProps, expectedBox, titleColor) => {
    render(<Button {...props} testID="button" title="Save" />);
    // Compares just the listed keys, and adds full opacity because none of these buttons is
    // disabled or loading.
    expect(box()).toMatchObject({ ...expectedBox, opacity: 1 });
    expect(styleOf(screen.getByText('Save')).color).toBe(titleColor);
  });

  // The last row shows that `loadingIndicatorColor` wins over the spinner colour that comes with
  // the button type.
  it.each([
    ['FilledButton', FilledButton, {}, Color.White],
    ['OutlinedButton', OutlinedButton, {}, Color.Red1],
    ['any, in the colour asked for', OutlinedButton, { loadingIndicatorColor: 'pink' }, 'pink'],
  ])('shows only a spinner while loading: %s', async (_case, Button, props, color) => {
    const onPress = jest.fn();
    render(
      <Button {...props} {...affixes} isLoading onPress={onPress} testID="button" title="Pay" />,
    );
    expect(screen.UNSAFE_getByType(ActivityIndicator).props.color).toBe(color);
    // The query variants return null for a missing element, where the get variants would throw.
    expect(screen.queryByText('Pay')).toBeNull();
    expect(screen.queryByTestId('right')).toBeNull();
    expect(box().opacity).toBe(0.5);

    // The title isn't rendered now, so the button is found by its accessibility label, which must
    // still carry the title.
    const button = screen.getByLabelText('Pay');
    expect(button.props.accessibilityState).toMatchObject({ busy: true, disabled: true });
    await userEvent.press(button);
    expect(onPress).not.toHaveBeenCalled();
  });

  it('calls onPress unless disabled', async () => {
    const onPress = jest.fn();
    render(<FilledButton onPress={onPress} testID="button" title="Save" />);
    await userEvent.press(screen.getByText('Save'));
    expect(onPress).toHaveBeenCalledTimes(1);
    // Removes the first button, so that the next render starts with a single "Save".
    screen.unmount();
    render(<FilledButton disabled onPress={onPress} testID="button" title="Save" />);
    await userEvent.press(screen.getByText('Save'));
    // The mock is shared by both renders: a count that stays at 1 means the disabled button added
    // no call.
    expect(onPress).toHaveBeenCalledTimes(1);
    expect(box().opacity).toBe(0.5);
  });

  it('pins the right affix to the edge, or puts both affixes next to the title', () => {
    // Without `relativeAffixes` the left affix isn't rendered, and the title's own test id isn't
    // used.
    render(<FilledButton {...affixes} title="More" titleAutomationTestId="title" />);
    expect(screen.queryByTestId('left')).toBeNull();
    expect(screen.queryByTestId('title')).toBeNull();
    // The wrapper that carries the position is two levels up from the affix.
    const pinned = screen.getByTestId('right').parent?.parent;
    expect(pinned && styleOf(pinned)).toMatchObject({ padding: 8, position: 'absolute', right: 0 });

    screen.rerender(
      <FilledButton {...affixes} relativeAffixes title="More" titleAutomationTestId="title" />,
    );
    expect(screen.getByTestId('title')).toHaveTextContent('More');
    const [left, right] = ['left', 'right'].map((id) => screen.getByTestId(id).parent?.parent);
    // An exact match, unlike the one above: a relative affix has its margin and no absolute
    // position.
    expect(left && styleOf(left)).toEqual({ marginRight: 4 });
    expect(right && styleOf(right)).toEqual({ marginLeft: 4 });
  });

  it("renders a rich-text title with the button's text attributes", () => {
    render(
      <FilledButtonWithAffixes
        numberOfLines={1}
        testID="button"
        textAttributes={{ color: Color.White, weight: FontWeight.Medium }}
        title="**Save** now"
      />,
    );
    // Skips the first match, the button, to reach the title that shares its test id.
    const [, title] = screen.getAllByTestId('button');
    expect(title).toHaveTextContent('Save now');
    expect(title?.props.numberOfLines).toBe(1);
    expect(title && styleOf(title)).toMatchObject({ color: Color.White, fontWeight: 500 });
    // The bold part keeps its own weight of 700 inside a title set to 500.
    expect(styleOf(screen.getByText('Save')).fontWeight).toBe(700);
  });
});

it('gives TextButton a hit slop', () => {
  const onPress = jest.fn();
  render(<TextButton color={Color.Red1} onPress={onPress} title="Skip" />);
  // No role was passed, so this also checks the default role of `DimmingTouchable`.
  const button = screen.getByRole('button', { name: 'Skip' });
  expect(button.props.hitSlop).toEqual({ bottom: 16, left: 12, right: 12, top: 16 });
  expect(styleOf(screen.getByText('Skip')).color).toBe(Color.Red1);
  fireEvent.press(button);
  expect(onPress).toHaveBeenCalledTimes(1);
  // Without a colour the title falls back to grey, and the passed role replaces the default one.
  screen.rerender(<TextButton accessibilityRole="link" title="Skip" />);
  expect(styleOf(screen.getByText('Skip')).color).toBe(Color.Grey5);
  expect(screen.getByRole('link')).toBeTruthy();
});

describe('icon buttons', () => {
  // Passed to each icon button to show that the button's own texts and test id win.
  const own = { accessibilityHint: 'own', accessibilityLabel: 'own', testID: 'own' };

  // The labels and hints expected below are German, so the locale must be set before the first
  // render.
  beforeAll(() => LocaleManager.getInstance().setLocale(Locale.de_DE));

  it.each([
    ['Zurück', 'Zurück.', 'Generic.Action.Back', BackButton],
    ['Schließen', 'Tippe zwei Mal, um zu schließen.', 'Generic.Action.CloseScreen', CloseButton],
    ['Löschen', 'Tippe zwei Mal, um zu löschen.', 'Generic.Action.Delete', DeleteButton],
    ['Mehr Optionen', 'Tippe zwei Mal für mehr Optionen.', 'Generic.Action.More', OverflowButton],
  ])('has its own label, hint and test id: %s', (label, hint, testID, Button) => {
    const onPress = jest.fn();
    render(<Button {...own} onPress={onPress} />);
    const button = screen.getByLabelText(label);
    expect(button.props.accessibilityHint).toBe(hint);
    expect(button.props.testID).toBe(testID);
    // Shows that `onPress` still gets through, although the other props passed in are overridden.
    fireEvent.press(button);
    expect(onPress).toHaveBeenCalledTimes(1);
  });

  it('tints only the close icon, and accepts a style', () => {
    const look = { style: { marginLeft: 0 }, tintColor: Color.White };
    render(<CloseButton {...look} />);
    // A function, because the icon is looked up again after the second render.
    const icon = () => StyleSheet.flatten(screen.UNSAFE_getByType(Icon).props.style);
    expect(icon()).toEqual({ height: 24, tintColor: Color.White, width: 24 });
    // The caller's left margin of 0 replaces the header's, while the header's bottom margin stays.
    expect(styleOf(screen.getByTestId('Generic.Action.CloseScreen'))).toMatchObject({
      marginBottom: 4,
      marginLeft: 0,
    });
    screen.unmount();
    render(<BackButton {...look} />);
    // The back button got the same `tintColor`, but must not hand it to its icon.
    expect(icon()).toEqual({ height: 24, width: 24 });
  });
});
