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
  lifecycle.setIsOffScreen(true);
});
afterEach(() => jest.useRealTimers());

it('calls onClosed once, however the close is detected', () => {
  lifecycle.setIsOffScreen(false);
  lifecycle.close();
  lifecycle.setIsOffScreen(true);
  lifecycle.finish();
  jest.advanceTimersByTime(1000);
  expect(calls()).toEqual([1, 1]);
});

it('detects a sheet that settles off screen without an onClose event', () => {
  jest.advanceTimersByTime(1000);
  expect(onClosed).not.toHaveBeenCalled();
  lifecycle.setIsOffScreen(false);
  lifecycle.setIsOffScreen(true);
  jest.advanceTimersByTime(50);
  lifecycle.setIsOffScreen(false);
  jest.advanceTimersByTime(1000);
  expect(onClosed).not.toHaveBeenCalled();
  lifecycle.setIsOffScreen(true);
  jest.advanceTimersByTime(100);
  expect(onClosed).toHaveBeenCalledTimes(1);
});

it('closes after opening if close() came before the first layout', () => {
  lifecycle.close();
  lifecycle.setIsOffScreen(false);
  expect(calls()).toEqual([2, 0]);
  lifecycle.setIsOffScreen(true);
  lifecycle.finish();
  expect(calls()).toEqual([2, 1]);
});

it('calls onClosed if close() came first and the sheet never opens', () => {
  lifecycle.close();
  jest.advanceTimersByTime(1000);
  expect(calls()).toEqual([1, 1]);
});

it('stays open when reopened', () => {
  lifecycle.close();
  lifecycle.reopen();
  lifecycle.setIsOffScreen(false);
  jest.advanceTimersByTime(1000);
  expect(open).toHaveBeenCalledTimes(1);
  expect(calls()).toEqual([1, 0]);
});

it('does not call onClosed after dispose()', () => {
  lifecycle.setIsOffScreen(false);
  lifecycle.setIsOffScreen(true);
  lifecycle.dispose();
  lifecycle.finish();
  jest.advanceTimersByTime(1000);
  expect(onClosed).not.toHaveBeenCalled();
});
