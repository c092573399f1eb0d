/*
 * Checks which changes of position count as a jump, and how long the bar shows a jump before it
 * changes to the position.
 */
import { act, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { shouldShowJumpedPosition, WaitListBottomBar } from './WaitListBottomBar';

// The pairs sit on both sides of the limits: 1000 to 900 is exactly 100 places and exactly a
// tenth, so it fails both, while 899 passes.
test.each([
  [1000, 899, true],
  [1000, 900, false],
  [5000, 4899, true],
  [50, 44, true],
  [50, 45, false],
  [200, 250, false],
  [3, 1, true],
  [2, 1, false],
  [0, 0, false],
  [undefined, 10, false],
])('from %s to %s is a jump: %s', (previousPosition, currentPosition, isJump) => {
  expect(shouldShowJumpedPosition({ city: '', currentPosition, previousPosition })).toBe(isJump);
});

test('a jump shows for five seconds, sinks, and then makes way for the position for good', () => {
  jest.useFakeTimers();
  const position = { city: '', currentPosition: 412, previousPosition: 587 };
  render(<WaitListBottomBar onPress={jest.fn()} position={position} />, {
    wrapper: SafeAreaProvider,
  });
  const after = (ms: number) => {
    act(() => jest.advanceTimersByTime(ms));
    return screen.getByTestId('Waitlist.PositionBar');
  };

  // The jump is 587 - 412 = 175 places. It stays for 5000 ms and takes 100 ms to sink, so the text
  // changes at 5100.
  expect(after(5099)).toHaveTextContent(/175/);
  expect(after(1)).toHaveTextContent(/412/);
  expect(after(20_000)).toHaveTextContent(/412/);
  jest.useRealTimers();
});
