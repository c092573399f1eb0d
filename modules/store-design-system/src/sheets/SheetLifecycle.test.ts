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
  // So it lies before its first layout.
  lifecycle.setIsOffScreen(true);
});
afterEach(() => jest.useRealTimers());

it('reports the end once, from whichever side it comes', () => {
  lifecycle.setIsOffScreen(false);
  lifecycle.close();
  lifecycle.setIsOffScreen(true);
  lifecycle.finish();
  jest.advanceTimersByTime(1000);
  expect(calls()).toEqual([1, 1]);
});

it('notices a sheet that lies down without a word from the sheet view', () => {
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

it('closes a sheet that was asked to before it came up', () => {
  lifecycle.close();
  lifecycle.setIsOffScreen(false);
  expect(calls()).toEqual([2, 0]);
  lifecycle.setIsOffScreen(true);
  lifecycle.finish();
  expect(calls()).toEqual([2, 1]);
});

it('ends a sheet that was asked to close and never comes up', () => {
  lifecycle.close();
  jest.advanceTimersByTime(1000);
  expect(calls()).toEqual([1, 1]);
});

it('leaves a sheet open that is wanted again', () => {
  lifecycle.close();
  lifecycle.reopen();
  lifecycle.setIsOffScreen(false);
  jest.advanceTimersByTime(1000);
  expect(open).toHaveBeenCalledTimes(1);
  expect(calls()).toEqual([1, 0]);
});

it('reports nothing of a sheet that was unmounted', () => {
  lifecycle.setIsOffScreen(false);
  lifecycle.setIsOffScreen(true);
  lifecycle.dispose();
  lifecycle.finish();
  jest.advanceTimersByTime(1000);
  expect(onClosed).not.toHaveBeenCalled();
});
