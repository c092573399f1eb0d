/*
 * Feeds SheetLifecycle the phases that an observer inside the sheet would report and counts the
 * resulting calls. The mocked actions report no phase back, so each test spells out the whole
 * sequence itself. Fake timers hold the 100 ms settle delay, which decides whether an off-screen
 * sheet is finished, opened again or left alone.
 */
import { SheetLifecycle } from './SheetLifecycle';

const open = jest.fn();
const close = jest.fn();
const onClosed = jest.fn();
const calls = () => [close, onClosed].map((mock) => mock.mock.calls.length);
let lifecycle: SheetLifecycle;

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  lifecycle = new SheetLifecycle({ open, close, onClosed });
  // A sheet is off screen before its first layout.
  lifecycle.setPhase('offScreen');
});
afterEach(() => jest.useRealTimers());

it('calls onClosed once, however the close is detected', () => {
  lifecycle.setPhase('showing');
  lifecycle.close();
  lifecycle.setPhase('offScreen');
  lifecycle.finish();
  jest.advanceTimersByTime(1000);
  expect(calls()).toEqual([1, 1]);
});

it('detects a sheet that settles off screen without an onClose event', () => {
  jest.advanceTimersByTime(1000);
  expect(onClosed).not.toHaveBeenCalled();
  lifecycle.setPhase('showing');
  // Passing through `moving` marks the way down as a close or a drag. Without this step the same
  // `offScreen` would lead to open() instead of onClosed.
  lifecycle.setPhase('moving');
  lifecycle.setPhase('offScreen');
  jest.advanceTimersByTime(50);
  lifecycle.setPhase('showing');
  jest.advanceTimersByTime(1000);
  expect(onClosed).not.toHaveBeenCalled();
  lifecycle.setPhase('moving');
  lifecycle.setPhase('offScreen');
  jest.advanceTimersByTime(100);
  expect(onClosed).toHaveBeenCalledTimes(1);
  expect(open).not.toHaveBeenCalled();
});

it('opens again when a smaller window leaves it off screen, and can then be closed', () => {
  lifecycle.setPhase('showing');
  // Straight from `showing`, with no close requested: after 100 ms the timer runs open(), not
  // finish().
  lifecycle.setPhase('offScreen');
  jest.advanceTimersByTime(1000);
  expect(open).toHaveBeenCalledTimes(1);
  expect(calls()).toEqual([0, 0]);
  // The phase is still `offScreen`, as the mocked open() moved nothing, so close() itself starts
  // the timer that finishes.
  lifecycle.close();
  jest.advanceTimersByTime(1000);
  expect(calls()).toEqual([1, 1]);
});

it('closes after opening if close() came before the first layout', () => {
  lifecycle.close();
  lifecycle.setPhase('showing');
  expect(calls()).toEqual([2, 0]);
  lifecycle.setPhase('offScreen');
  lifecycle.finish();
  expect(calls()).toEqual([2, 1]);
});

it('repeats a close() that came before the opening animation moved the sheet', () => {
  lifecycle.setPhase('moving');
  // In `moving`, close() starts no timer; it is sent once and repeated when `showing` arrives,
  // which makes 2.
  lifecycle.close();
  lifecycle.setPhase('showing');
  expect(calls()).toEqual([2, 0]);
  lifecycle.setPhase('moving');
  expect(calls()).toEqual([2, 0]);
});

it('calls onClosed if close() came first and the sheet never opens', () => {
  lifecycle.close();
  lifecycle.setPhase('offScreen');
  jest.advanceTimersByTime(1000);
  expect(calls()).toEqual([1, 1]);
});

it('stays open when reopened', () => {
  lifecycle.close();
  // Cancels both the pending finish and the close request; otherwise `showing` would send a second
  // close().
  lifecycle.reopen();
  lifecycle.setPhase('showing');
  jest.advanceTimersByTime(1000);
  expect(open).toHaveBeenCalledTimes(1);
  expect(calls()).toEqual([1, 0]);
});

it('does not call onClosed after dispose()', () => {
  lifecycle.setPhase('showing');
  lifecycle.setPhase('moving');
  lifecycle.setPhase('offScreen');
  lifecycle.dispose();
  lifecycle.finish();
  jest.advanceTimersByTime(1000);
  expect(onClosed).not.toHaveBeenCalled();
});
