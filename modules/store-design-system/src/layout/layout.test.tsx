import {
  act,
  fireEvent,
  render,
  renderHook,
  screen,
  userEvent,
} from '@testing-library/react-native';
import { createRef } from 'react';
import {
  AccessibilityInfo,
  type HostInstance,
  Keyboard,
  Platform,
  KeyboardAvoidingView as PlatformKeyboardAvoidingView,
  ScrollView,
  StyleSheet,
  TextInput,
  View,
} from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { Color } from '../theme';
import {
  Card,
  Icon,
  KeyboardAvoidingView,
  KeyboardAwareContentContainer,
  ScreenContentContainer,
  Stack,
  useInputMessageId,
} from '.';
import type { StackProps } from './Stack';

type ReactTestInstance = typeof screen.root;

const flatStyle = (testID: string) => StyleSheet.flatten(screen.getByTestId(testID).props.style);

afterEach(() => jest.restoreAllMocks());

describe('Stack', () => {
  const plain = {
    alignItems: 'flex-start',
    flexShrink: 1,
    flexWrap: 'nowrap',
    justifyContent: 'flex-start',
  };

  it.each<[string, StackProps, object]>([
    ['nothing', {}, plain],
    [
      'a row',
      { alignment: 'FILL', axis: 'HORIZONTAL', distribution: 'SPACE_BETWEEN' },
      { ...plain, alignItems: 'stretch', flexDirection: 'row', justifyContent: 'space-between' },
    ],
    [
      'wrapped lines',
      { alignContent: 'SPACE_AROUND', axis: 'VERTICAL', wrap: 'WRAP' },
      { ...plain, alignContent: 'space-around', flexDirection: 'column', flexWrap: 'wrap' },
    ],
    [
      'padding, which overrides paddingHorizontal',
      { padding: { top: 8, bottom: 8, left: 4, right: 4 }, paddingHorizontal: 20 },
      { ...plain, paddingBottom: 8, paddingLeft: 4, paddingRight: 4, paddingTop: 8 },
    ],
    ['paddings', { paddingHorizontal: 20 }, { ...plain, paddingHorizontal: 20 }],
    ['a gap', { spacing: 12 }, { ...plain, gap: 12 }],
    [
      'two gaps',
      { spacing: { horizontal: 8, vertical: 4 } },
      { ...plain, columnGap: 8, rowGap: 4 },
    ],
    [
      'colour, size and a style that wins',
      { backgroundColor: 'GREY1', opacity: 0.5, style: { flexShrink: 0, width: 90 }, width: '50%' },
      { ...plain, backgroundColor: Color.Grey1, flexShrink: 0, opacity: 0.5, width: 90 },
    ],
  ])('renders the style for %s', (_case, props, expected) => {
    render(<Stack {...props} testID="stack" />);
    const rendered = Object.entries(flatStyle('stack')).filter(([, value]) => value !== undefined);
    expect(Object.fromEntries(rendered)).toEqual(expected);
  });

  it('gives each non-empty child an equal share', () => {
    render(
      <Stack axis="HORIZONTAL" distribution="FILL" testID="stack">
        <View testID="child" />
        {null}
        {false}
        <View testID="child" />
      </Stack>,
    );
    const shares = screen.getByTestId('stack').children as ReactTestInstance[];
    expect(shares.map((share) => share.props.style)).toEqual([
      { flex: 1, flexDirection: 'column' },
      { flex: 1, flexDirection: 'column' },
    ]);
  });
});

describe('Card', () => {
  it('is pressable when not accessible', () => {
    const onPress = jest.fn();
    const ref = createRef<View>();
    render(
      <Card onPress={onPress} ref={ref} rotate="-3deg">
        <View />
      </Card>,
    );
    fireEvent.press(screen.getByRole('button'));
    expect(onPress).toHaveBeenCalledTimes(1);
    expect(ref.current).not.toBeNull();
    screen.rerender(<Card ref={ref} />);
    expect(screen.queryByRole('button')).toBeNull();
    expect(ref.current).not.toBeNull();
  });

  it('handles accessibility actions instead of presses when accessible', async () => {
    const [onPress, onIncrement] = [jest.fn(), jest.fn()];
    render(
      <Card
        accessibilityLabel="Gift 1"
        accessible
        onAccessibilityIncrementAction={onIncrement}
        onPress={onPress}
      />,
    );
    const card = screen.getByLabelText('Gift 1');
    await userEvent.press(card);
    for (const actionName of ['decrement', 'increment']) {
      fireEvent(card, 'accessibilityAction', { nativeEvent: { actionName } });
    }
    expect(onPress).not.toHaveBeenCalled();
    expect(onIncrement).toHaveBeenCalledTimes(1);
  });
});

it('does not throw for an unknown icon key', () => {
  expect(() => render(<Icon iconKey="iconOfANewerServer" />)).not.toThrow();
});

describe('screen containers', () => {
  const content = {
    footerContent: <View testID="footer" />,
    mainContent: <View testID="main" />,
  };
  const scrolls = (testID: string) => {
    let view: ReactTestInstance | null = screen.getByTestId(testID);
    while (view && view.type !== ('RCTScrollView' as never)) view = view.parent;
    return view !== null;
  };

  it.each([
    ['the footer with the content', {}, true, true],
    ['the content alone above a sticky footer', { isFooterContentSticky: true }, true, false],
    ['nothing', { isMainContentScrollDisabled: true }, false, false],
  ])('scroll %s', (_case, props, main, footer) => {
    render(<ScreenContentContainer {...content} {...props} />);
    expect([scrolls('main'), scrolls('footer')]).toEqual([main, footer]);
  });

  it('write the scroll offset to scrollOffset', () => {
    const { result } = renderHook(() => useSharedValue(0));
    render(<ScreenContentContainer {...content} scrollOffset={result.current} />);
    fireEvent.scroll(screen.getByTestId('main'), {
      nativeEvent: { contentOffset: { x: 0, y: 35 } },
    });
    expect(result.current.value).toBe(35);
  });

  describe('with a focused input', () => {
    const view = (top: number, bottom: number, props?: object) =>
      ({ getBoundingClientRect: () => ({ bottom, top }), ...props }) as HostInstance;

    /** Renders a container of which the part from 100 to 400 is visible. */
    const renderWithFocused = (input: HostInstance) => {
      jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue(input);
      render(<ScreenContentContainer {...content} />);
      const { getNativeScrollRef, scrollTo } = screen.UNSAFE_getByType(ScrollView).instance;
      scrollTo.mockClear();
      const contains = ({ id }: HostInstance) => id !== 'inputOfOtherScreen';
      const firstElementChild = view(80, 900, { contains });
      getNativeScrollRef.mockReturnValue(view(100, 400, { firstElementChild, scrollTop: 20 }));
      return scrollTo;
    };

    it.each([
      ['scroll to it', view(400, 450), [{ y: 86 }]],
      ['do not scroll to one of another screen', view(400, 450, { id: 'inputOfOtherScreen' }), []],
    ])('%s when the keyboard makes them shorter', (_case, input, expected) => {
      const scrollTo = renderWithFocused(input);
      fireEvent(screen.getByTestId('main'), 'layout');
      expect(scrollTo.mock.calls.flat()).toEqual(expected);
    });

    it.each([
      ['scroll to its message', 340, 414, [{ y: 34 }]],
      ['do not scroll to a visible message', 300, 374, []],
      ['keep the input in view, above a distant message,', 150, 600, [{ y: 70 }]],
      ['do not scroll without a message', 400, undefined, []],
    ])('%s when their content or the focus changes', (_case, top, messageBottom, expected) => {
      const id = renderHook(useInputMessageId).result.current;
      const lastElementChild = messageBottom && view(messageBottom - 24, messageBottom, { id });
      const scrollTo = renderWithFocused(
        view(top, top + 50, { parentElement: { parentElement: { lastElementChild } } }),
      );
      for (const event of ['contentSizeChange', 'focus']) {
        scrollTo.mockClear();
        fireEvent(screen.getByTestId('main'), event);
        expect(scrollTo.mock.calls.flat()).toEqual(expected);
      }
    });
  });

  it("add the keyboard's height as padding while it is open", () => {
    const listeners: Record<string, (event: object) => void> = {};
    jest.spyOn(Keyboard, 'addListener').mockImplementation(((name: string, listener: never) => {
      listeners[name] = listener;
      return { remove: () => delete listeners[name] };
    }) as never);
    const keyboard = { endCoordinates: { height: 291 } };
    const bottom = () => StyleSheet.flatten(screen.root.props.style).paddingBottom;

    render(<KeyboardAwareContentContainer {...content} />);
    expect(bottom()).toBe(0);
    act(() => listeners.keyboardWillShow?.(keyboard));
    expect(bottom()).toBe(291);
    act(() => listeners.keyboardWillHide?.(keyboard));
    expect(bottom()).toBe(0);
    screen.unmount();
    expect(listeners).toEqual({});
  });

  it.each([
    ['ios', false],
    ['android', true],
  ] as const)('with reduced motion on %s, avoid the keyboard: %s', async (platform, expected) => {
    jest.replaceProperty(Platform, 'OS', platform);
    jest.spyOn(AccessibilityInfo, 'isReduceMotionEnabled').mockResolvedValue(true);
    const isEnabled = () => screen.UNSAFE_getByType(PlatformKeyboardAvoidingView).props.enabled;
    render(<KeyboardAvoidingView />);
    await act(async () => {});
    expect(isEnabled()).toBe(true);
    screen.rerender(<KeyboardAvoidingView disableWithReducedMotion />);
    await act(async () => {});
    expect(isEnabled()).toBe(expected);
  });
});
