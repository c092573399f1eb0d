/*
 * Feeds pan events to a swipeable row on Android and checks whether it deletes its line. Each pan
 * is given time to settle, because the next one starts from where the row has come to rest.
 */
import { act, render } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { GestureHandlerRootView, type PanGesture, State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { Orderline } from '.';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const settle = () => act(() => jest.advanceTimersByTimeAsync(500));

const pan = (events: Parameters<typeof fireGestureHandler<PanGesture>>[1]) => {
  fireGestureHandler<PanGesture>(getByGestureTestId('Swipeable.line'), events);
  return settle();
};

const swipe = (translationX: number, velocityX: number, end: State = State.END) =>
  pan([
    { state: State.BEGAN },
    { state: State.ACTIVE, translationX: 0 },
    { translationX, velocityX },
    { state: end, translationX, velocityX },
  ]);

const renderRow = () => {
  const onRemoveGroup = jest.fn();
  render(<Orderline allowSwipe onRemoveGroup={onRemoveGroup} orderLineId="line" />, {
    wrapper: GestureHandlerRootView,
  });
  return onRemoveGroup;
};

test('a touch on an open row does not reuse the velocity of the swipe that opened it', async () => {
  expect(Platform.OS).toBe('android');
  const onRemoveGroup = renderRow();
  // Opens the row from here, but would delete it from its open position.
  const velocityX = -1850;
  // In a window 750 wide, the deleted position is 1500 away. From 0 the row heads for 20 + 740 =
  // 760, nearer to 100; from its open position it would head for 100 + 740 = 840, nearer to 1500.
  await swipe(-20, velocityX);
  await pan([
    { state: State.BEGAN },
    { state: State.ACTIVE, translationX: 0 },
    { state: State.END, translationX: 0 },
  ]);
  expect(onRemoveGroup).not.toHaveBeenCalled();

  // On a closed row this would merely open it, so the deletion also proves that the touch left the
  // row open.
  await swipe(0, velocityX);
  expect(onRemoveGroup.mock.calls).toEqual([['line']]);
});

test('a long swipe that the system cancels deletes nothing', async () => {
  const onRemoveGroup = renderRow();
  // Released at -600, past half the window, the row would be deleted; cancelled, it goes back to
  // where the pan began.
  await swipe(-600, -3000, State.CANCELLED);
  expect(onRemoveGroup).not.toHaveBeenCalled();
});
