/*
 * Exercises the hooks and components of this folder without a device. Where a hook listens to the
 * platform, a spy on its `addListener` or `addEventListener` gives the test the listener, which it
 * then calls by hand to play a back press or a keyboard event. The scroll view and the header
 * title are rendered for real, and are judged by the `scrollTo` calls and the animated style that
 * result.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { observer } from 'mobx-react-lite';
import { forwardRef, memo, type PropsWithChildren } from 'react';
import {
  AccessibilityInfo,
  BackHandler,
  type HardwareBackPressEvent,
  Keyboard,
  Platform,
  ScrollView,
  type Text,
} from 'react-native';
import { getAnimatedStyle, setUpTests } from 'react-native-reanimated';
import {
  AnimatedHeaderTitle,
  OffsetAwareScrollView,
  useAccessibilityFocus,
  useBackButton,
  useKeyboard,
  useOffsetAwareContext,
} from '.';

setUpTests();

beforeEach(() => jest.clearAllMocks());
// Puts back the spied methods and the replaced `Platform.OS`, so that the next test starts from
// the usual platform.
afterEach(() => jest.restoreAllMocks());

describe('useAccessibilityFocus', () => {
  // Fills the ref by hand, as nothing is rendered into it. This works after the render because
  // `focus` reads `ref.current` only when it is called.
  const attachTo = (view: Text | null) => {
    const { result } = renderHook(() => useAccessibilityFocus<Text>());
    const [ref, focus] = result.current;
    ref.current = view;
    return focus;
  };
  const title = {} as Text;
  const move = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent');

  it('moves the focus immediately and again after 500 ms, unless cancelled', () => {
    jest.useFakeTimers();
    const focus = attachTo(title);
    focus();
    expect(move.mock.calls).toEqual([[title, 'focus']]);
    jest.advanceTimersByTime(500);
    expect(move).toHaveBeenCalledTimes(2);
    // This call moves the focus at once, the third time in all. Its cleanup then cancels the
    // repeat, so the count is still 3 after another 500 ms.
    focus()?.();
    jest.advanceTimersByTime(500);
    expect(move).toHaveBeenCalledTimes(3);
    jest.useRealTimers();
  });

  it('does nothing on Android or without a view', () => {
    // Checked before the platform changes, so that the missing view alone explains the result.
    expect(attachTo(null)()).toBeUndefined();
    jest.replaceProperty(Platform, 'OS', 'android');
    expect(attachTo(title)()).toBeUndefined();
    expect(move).not.toHaveBeenCalled();
  });
});

it('useBackButton calls the latest handler and unsubscribes on unmount', () => {
  const listeners: Parameters<typeof BackHandler.addEventListener>[1][] = [];
  const press = {} as HardwareBackPressEvent;
  // The fake keeps the subscriptions in `listeners`, and `remove` takes out the listener it was
  // returned for. An empty array after the unmount thus proves the cleanup.
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_event, listener) => {
    listeners.push(listener);
    return { remove: () => void listeners.splice(listeners.indexOf(listener), 1) };
  });
  const { rerender, unmount } = renderHook(useBackButton, { initialProps: () => false });
  expect(listeners.map((listener) => listener(press))).toEqual([false]);
  rerender(() => true);
  // The single result also shows that the re-render has not added a second subscription.
  expect(listeners.map((listener) => listener(press))).toEqual([true]);
  unmount();
  expect(listeners).toEqual([]);
});

interface Props {
  onBack: () => boolean;
}
const Screen = ({ onBack }: Props) => {
  useBackButton(onBack);
  return null;
};

describe('useBackButton calls the latest handler', () => {
  // `forwardRef` gets a function that calls `Screen` directly, so that the hook runs in the
  // wrapped component itself and not in a child of it.
  it.each([
    ['memo', memo(Screen)],
    ['forwardRef', forwardRef((props: Props, _ref) => Screen(props))],
    ['observer', observer(Screen)],
  ])('inside %s', (_case, Wrapped) => {
    const addListener = jest.spyOn(BackHandler, 'addEventListener');
    render(<Wrapped onBack={() => false} />);
    // The new arrow function is a changed prop, so `memo` does not skip this render.
    screen.rerender(<Wrapped onBack={() => true} />);
    expect(addListener).toHaveBeenCalledTimes(1);
    // The listener from the first render has to return the second handler's result.
    expect(addListener.mock.calls[0]?.[1]({} as HardwareBackPressEvent)).toBe(true);
  });
});

it("useKeyboard tracks the keyboard's state and height", () => {
  const listeners: Record<string, (event: object) => void> = {};
  const listen = (name: string, listener: () => void) => {
    listeners[name] = listener;
    return { remove: () => delete listeners[name] };
  };
  jest.spyOn(Keyboard, 'addListener').mockImplementation(listen as never);
  const { result, unmount } = renderHook(useKeyboard);
  const keyboard = () => [
    result.current.state.value,
    result.current.height.value,
    result.current.isKeyboardVisible,
  ];
  // The iOS branch reads only `height`. Android would need `screenY` as well.
  const event = { endCoordinates: { height: 291 } };

  expect(keyboard()).toEqual(['Undetermined', 0, false]);
  // The "will" names apply because the tests run as iOS by default. If the hook had subscribed to
  // other names, `?.` would skip the call and the next expectation would fail.
  act(() => listeners.keyboardWillShow?.(event));
  expect(keyboard()).toEqual(['Shown', 291, true]);
  act(() => listeners.keyboardWillHide?.(event));
  expect(keyboard()).toEqual(['Hidden', 0, false]);
  unmount();
  expect(listeners).toEqual({});
});

describe('OffsetAwareScrollView', () => {
  // The columns are the scroll offset, the area and the expected target, for a viewport of 400 and
  // a header of 60. An area below ends up at the bottom edge: 1000 + 50 - 400 = 650. For the tall
  // one that would be 1100 and hide its top, so the target is 1000 - 60 = 940.
  it.each([
    ['nothing before the first scroll event', undefined, { y: 1000, height: 50 }, undefined],
    ['an area below the viewport into view', 0, { y: 1000, height: 50 }, 650],
    [
      "to the same offset for an area that ends at the viewport's edge",
      600,
      { y: 950, height: 50 },
      600,
    ],
    ['the top of a tall area to just below the header', 0, { y: 1000, height: 500 }, 940],
    ['nothing for a visible area', 0, { y: 100, height: 50 }, undefined],
    ['nothing for an area above the viewport', 900, { y: 100, height: 50 }, undefined],
  ])('scrolls %s', (_case, offset, area, expected) => {
    const onOffsetChange = jest.fn();
    const { result } = renderHook(useOffsetAwareContext, {
      wrapper: ({ children }: PropsWithChildren) => (
        <OffsetAwareScrollView headerHeight={60} onOffsetChange={onOffsetChange} testID="scroll">
          {children}
        </OffsetAwareScrollView>
      ),
    });
    const scrollView = screen.getByTestId('scroll');
    const scrollTo = jest.spyOn(screen.UNSAFE_getByType(ScrollView).instance, 'scrollTo');
    // Jest does no layout, so the viewport's height has to come from this event.
    fireEvent(scrollView, 'layout', { nativeEvent: { layout: { height: 400, width: 375 } } });
    // Compared with `undefined`, since 0 is an offset that must be sent.
    if (offset !== undefined) {
      fireEvent.scroll(scrollView, { nativeEvent: { contentOffset: { x: 0, y: offset } } });
      expect(onOffsetChange).toHaveBeenCalledWith(offset);
    }
    result.current?.requestAttention(area);
    expect(scrollTo.mock.calls).toEqual(
      expected === undefined ? [] : [[{ animated: true, y: expected }]],
    );
  });
});

// The rows fit a straight ramp from 29 to 40, with (34.5 - 29) / 11 = 0.5 halfway, and a constant
// opacity on either side of it.
it.each([
  [0, 0],
  [29, 0],
  [34.5, 0.5],
  [40, 1],
  [400, 1],
])('AnimatedHeaderTitle at scroll offset %s has opacity %s', (scrollOffset, opacity) => {
  render(<AnimatedHeaderTitle scrollOffset={scrollOffset} text="Basket" />);
  expect(getAnimatedStyle(screen.root)).toMatchObject({ opacity });
});
