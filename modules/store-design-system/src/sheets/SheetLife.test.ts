/*
 * Drives SheetLife by hand with mocked actions and fake timers, so the 100 ms a sheet must lie
 * down before it counts as closed pass only when a test advances them. The cases send setIsDown,
 * close and end in different orders. Most then compare how often close and onClosed ran.
 */
import { SheetLife } from './SheetLife';

const open = jest.fn();
const close = jest.fn();
const onClosed = jest.fn();
const calls = () => [close, onClosed].map((mock) => mock.mock.calls.length);
let life: SheetLife;

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  life = new SheetLife({ open, close, onClosed });
  // So it lies before its first layout.
  life.setIsDown(true);
});
afterEach(() => jest.useRealTimers());

it('reports the end once, from whichever side it comes', () => {
  life.setIsDown(false);
  life.close();
  life.setIsDown(true);
  life.end();
  jest.advanceTimersByTime(1000);
  expect(calls()).toEqual([1, 1]);
});

it('notices a sheet that lies down without a word from the sheet view', () => {
  jest.advanceTimersByTime(1000);
  expect(onClosed).not.toHaveBeenCalled();
  life.setIsDown(false);
  life.setIsDown(true);
  // Half of the 100 ms wait: rising again clears the timer, so the next 1000 ms bring no end.
  jest.advanceTimersByTime(50);
  life.setIsDown(false);
  jest.advanceTimersByTime(1000);
  expect(onClosed).not.toHaveBeenCalled();
  life.setIsDown(true);
  jest.advanceTimersByTime(100);
  expect(onClosed).toHaveBeenCalledTimes(1);
});

it('closes a sheet that was asked to before it came up', () => {
  life.close();
  life.setIsDown(false);
  // The first close() is sent at once and also remembered; rising sends it again, hence 2.
  expect(calls()).toEqual([2, 0]);
  life.setIsDown(true);
  life.end();
  expect(calls()).toEqual([2, 1]);
});

it('ends a sheet that was asked to close and never comes up', () => {
  life.close();
  jest.advanceTimersByTime(1000);
  expect(calls()).toEqual([1, 1]);
});

it('leaves a sheet open that is wanted again', () => {
  life.close();
  life.reopen();
  life.setIsDown(false);
  jest.advanceTimersByTime(1000);
  expect(open).toHaveBeenCalledTimes(1);
  expect(calls()).toEqual([1, 0]);
});

it('reports nothing of a sheet that was unmounted', () => {
  life.setIsDown(false);
  life.setIsDown(true);
  // Clears the running timer and marks the sheet as over, so end() has no effect either.
  life.forget();
  life.end();
  jest.advanceTimersByTime(1000);
  expect(onClosed).not.toHaveBeenCalled();
});
