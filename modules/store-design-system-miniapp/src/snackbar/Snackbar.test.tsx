/*
 * Runs the snackbar on fake timers to check when it shows, restarts, fades out and opens its page.
 * It counts as shown while its text is in the tree, so a bar that is still fading out counts too.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { recordHostEvents } from '../testing/recordHostEvents';
import { Snackbar } from './Snackbar';

const advance = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
const isShown = () => screen.queryByText('Saved') !== null;
const snackbar = (props: object = {}) => (
  <Snackbar isVisible message="Saved" pageId="home" viewId="v" {...props} />
);
const show = async (props?: object) => {
  const view = render(snackbar(props));
  // Flush the initial screen reader query.
  await act(async () => undefined);
  return { change: (next: object) => view.rerender(snackbar(next)) };
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('fades out after dismissTimeout', async () => {
  await show();
  // The default timeout of 2500 ms plus the fade of 300 ms makes 2800: the bar is still fading at
  // 2700 and gone at 2900.
  advance(2700);
  expect(isShown()).toBe(true);
  advance(200);
  expect(isShown()).toBe(false);
});

it('restarts on a new timestamp, also while fading out', async () => {
  const view = await show({ timestamp: 1 });
  advance(2000);
  view.change({ timestamp: 2 });
  // Restarted at 2000, the bar starts to fade at 4500 and would be gone at 4800, so it still shows
  // at 4700.
  advance(2700);
  expect(isShown()).toBe(true);
  // The fade-out has run for 200 ms by now. The bar must come back, and the end of the old fade
  // must not hide it.
  view.change({ timestamp: 3 });
  advance(2700);
  expect(isShown()).toBe(true);
  advance(200);
  expect(isShown()).toBe(false);
});

it('follows isVisible', async () => {
  const view = await show({ isVisible: false });
  expect(isShown()).toBe(false);
  view.change({});
  advance(500);
  view.change({ isVisible: false });
  advance(200);
  expect(isShown()).toBe(true);
  advance(200);
  expect(isShown()).toBe(false);
});

it('opens its page on press, and reports a missing page id', async () => {
  const hostEvents = recordHostEvents();
  const report = jest.spyOn(console, 'error').mockImplementation();
  const view = await show({ pageParams: { list: 1 } });
  fireEvent.press(screen.getByText('Saved'));
  // Without a page id the second press sends no event and logs one error.
  view.change({ pageId: undefined });
  fireEvent.press(screen.getByText('Saved'));
  advance(1);
  expect(hostEvents).toEqual([
    ['openLumtorPage', { viewId: 'v', pageId: 'home', params: { list: 1 } }],
  ]);
  expect(report).toHaveBeenCalledTimes(1);
  report.mockRestore();
});
