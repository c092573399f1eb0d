/*
 * Tests the sheets through the public index, with the gorhom sheet replaced by a component that
 * renders its slots and records its props. Nothing opens or closes by itself: a test calls the
 * recorded onChange or onClose to act as the library, and checks mockView for what our code asked
 * of it. That separates asking for a close from the close being reported, which the
 * ToggleBottomSheet cases rely on. The last test covers the menu options.
 */
import type { BottomSheetProps as GorhomProps } from '@gorhom/bottom-sheet';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { setUpBackButton } from 'lumtor-store-testing';
import { createRef, memo } from 'react';
import { Dimensions, Keyboard, Platform, Text } from 'react-native';
import { getAnimatedStyle, setUpTests } from 'react-native-reanimated';
import { Color } from '../theme';
import {
  BottomSheet,
  type BottomSheetMethods,
  type BottomSheetProps,
  MenuOptionSheetContent,
  MenuOptionType,
  ToggleBottomSheet,
} from '.';

setUpTests();

/**
 * babel-jest hoists jest.mock above the imports and lets its factory use outer variables only if
 * their names start with `mock`.
 */
const mockView = { close: jest.fn(), snapToIndex: jest.fn() };
/**
 * Passed to the backdrop as its animated index: 0 is the open position, -1 the closed one.
 */
const mockIndex = { value: 0 };
/**
 * The props of the latest render, so tests that call them after a rerender reach the current
 * callbacks.
 */
let mockProps: GorhomProps;

// The real sheet never opens without a layout.
jest.mock('@gorhom/bottom-sheet', () => {
  // Required here because the hoisted factory cannot rely on the file's imports.
  const { useImperativeHandle } = require('react');
  const { BottomSheetScrollView, useBottomSheetInternal } = require('@gorhom/bottom-sheet/mock');
  const GorhomBottomSheet = ({ ref, ...props }: GorhomProps & { ref: never }) => {
    mockProps = props;
    useImperativeHandle(ref, () => mockView);
    const Backdrop = props.backdropComponent as React.ElementType;
    const Footer = props.footerComponent as React.ElementType;
    return (
      <>
        <Backdrop animatedIndex={mockIndex} />
        {props.children}
        <Footer />
      </>
    );
  };
  const BottomSheetFooter = ({ children }: React.PropsWithChildren) => children;
  // The actual module comes first, so its constants stay real while the entries after it override
  // the components and the hook.
  return {
    ...jest.requireActual('@gorhom/bottom-sheet'),
    __esModule: true,
    BottomSheetFooter,
    BottomSheetScrollView,
    default: GorhomBottomSheet,
    useBottomSheetInternal,
  };
});

const pressBack = setUpBackButton();

beforeEach(() => jest.clearAllMocks());

const MemoSheet = memo(BottomSheet);

describe('BottomSheet', () => {
  const ref = createRef<BottomSheetMethods>();
  const renderSheet = (props: Partial<BottomSheetProps>) =>
    render(<BottomSheet {...props} ref={ref} renderContent={() => <Text>{'content'}</Text>} />);

  // Three ways to close are tried, each asking the view once: 3 when dismissable, 0 when not.
  it.each([
    [true, 3],
    [false, 0],
  ])(
    'closes on backdrop press, back button and ref.close() only if dismissable (%s)',
    (enableDismiss, count) => {
      renderSheet({ enableDismiss });
      const backdrop = screen.getByTestId('BottomSheet.Backdrop', { includeHiddenElements: true });
      fireEvent.press(backdrop);
      // True means the press was handled. That holds for a sheet that cannot be dismissed too, so
      // the press goes no further.
      expect(pressBack()).toBe(true);
      ref.current?.close();
      expect(mockView.close).toHaveBeenCalledTimes(count);
      expect(mockProps.enablePanDownToClose).toBe(enableDismiss);
    },
  );

  it('ignores the back button when not focused', () => {
    renderSheet({ isFocused: false });
    expect(pressBack()).toBe(false);
    expect(mockView.close).not.toHaveBeenCalled();
  });

  it('calls onOpen, and onClose once', () => {
    const onOpen = jest.fn();
    const onClose = jest.fn();
    renderSheet({ onClose, onOpen, renderFooter: () => <Text>{'footer'}</Text> });
    expect(screen.getByText('footer')).toBeTruthy();
    act(() => mockProps.onChange?.(0, 0, 0));
    expect(onOpen).toHaveBeenCalledTimes(1);
    // Index -1 reports the closed position and must not count as another opening, so onOpen stays
    // at 1.
    act(() => mockProps.onChange?.(-1, 0, 0));
    act(() => mockProps.onClose?.());
    // The second report must change nothing: onClose stays at 1.
    act(() => mockProps.onClose?.());
    expect([onOpen, onClose].map((mock) => mock.mock.calls.length)).toEqual([1, 1]);
    expect(screen.queryByText('content')).toBeNull();
  });

  it('calls the latest onClose', () => {
    const [first, latest] = [jest.fn(), jest.fn()];
    render(<MemoSheet onClose={first} renderContent={() => null} />);
    // The close comes after this rerender, so a callback kept from the first render would wrongly
    // reach `first`.
    screen.rerender(<MemoSheet onClose={latest} renderContent={() => null} />);
    act(() => mockProps.onClose?.());
    expect(first).not.toHaveBeenCalled();
    expect(latest).toHaveBeenCalledTimes(1);
  });

  it('opens above a keyboard that is already visible', async () => {
    jest.spyOn(Keyboard, 'isVisible').mockReturnValue(true);
    // The keyboard's top edge lies 291 above the screen's lower edge, and the footer must be
    // padded by just that. Android's reported height of 243 would leave it 48 short.
    const screenY = Dimensions.get('screen').height - 291;
    // Android leaves out the navigation bar.
    const height = Platform.OS === 'android' ? 243 : 291;
    jest.spyOn(Keyboard, 'metrics').mockReturnValue({ height, screenX: 0, screenY, width: 375 });
    renderSheet({ avoidKeyboard: true, renderFooter: () => <Text>{'footer'}</Text> });
    const footer = screen.getByText('footer').parent?.parent;
    await waitFor(() =>
      expect(footer && getAnimatedStyle(footer)).toMatchObject({ paddingBottom: 291 }),
    );
  });
});

describe('ToggleBottomSheet', () => {
  const onDismiss = jest.fn();
  const toggle = (show: boolean) => (
    <ToggleBottomSheet
      onDismiss={onDismiss}
      renderContent={() => <Text>{'content'}</Text>}
      show={show}
    />
  );
  const isMounted = () => screen.queryByText('content') !== null;
  // The event climbs from the text to the nearest ancestor that handles it, the gesture root of
  // ToggleBottomSheet.
  const touch = () => fireEvent(screen.getByText('content'), 'startShouldSetResponderCapture');

  it('stays mounted until the sheet has closed', () => {
    render(toggle(false));
    expect(isMounted()).toBe(false);
    screen.rerender(toggle(true));
    // With `show` still true, a touch must not end the sheet.
    touch();
    expect(isMounted()).toBe(true);
    screen.rerender(toggle(false));
    expect(mockView.close).toHaveBeenCalledTimes(1);
    // The mocked close() reports nothing back, so the content is still mounted and onDismiss has
    // not run.
    expect([isMounted(), onDismiss.mock.calls.length]).toEqual([true, 0]);
    act(() => mockProps.onClose?.());
    expect([isMounted(), onDismiss.mock.calls.length]).toEqual([false, 1]);
  });

  it('unmounts immediately on a touch while closing', () => {
    render(toggle(true));
    screen.rerender(toggle(false));
    touch();
    expect([isMounted(), onDismiss.mock.calls.length]).toEqual([false, 1]);
  });

  it('reopens when show turns true while closing', () => {
    render(toggle(true));
    screen.rerender(toggle(false));
    // Drops any calls made while mounting, so the expectation below sees only the reopening.
    mockView.snapToIndex.mockClear();
    screen.rerender(toggle(true));
    expect(mockView.snapToIndex).toHaveBeenCalledWith(0);
    expect([isMounted(), onDismiss.mock.calls.length]).toEqual([true, 0]);
  });
});

it('renders each menu option in the colours of its type', () => {
  const onPress = jest.fn();
  const option = (title: string, type: MenuOptionType) => ({ onPress, testID: title, title, type });
  render(
    <MenuOptionSheetContent
      menuOptions={[
        option('Camera', MenuOptionType.Normal),
        option('Remove', MenuOptionType.Destructive),
        option('Cancel', MenuOptionType.Cancel),
      ]}
    />,
  );
  for (const [title, color] of [
    ['Camera', Color.Grey5],
    ['Remove', Color.Red1],
    ['Cancel', Color.Grey4],
  ] as const) {
    expect(screen.getByText(title)).toHaveStyle({ color, fontSize: 17 });
    fireEvent.press(screen.getByTestId(title));
  }
  // One shared handler, pressed once for each of the three options.
  expect(onPress).toHaveBeenCalledTimes(3);
});
