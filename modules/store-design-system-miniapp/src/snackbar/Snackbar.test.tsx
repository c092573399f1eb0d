import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { hearHost } from '../testing/hearHost';
import { Snackbar } from './Snackbar';

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
const isShown = () => screen.queryByText('Saved') !== null;
const snackbar = (props: object = {}) => (
  <Snackbar isVisible message="Saved" pageId="home" viewId="v" {...props} />
);
const show = async (props?: object) => {
  const view = render(snackbar(props));
  // The system answers whether a screen reader runs.
  await act(async () => undefined);
  return { change: (next: object) => view.rerender(snackbar(next)) };
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('fades out after its time', async () => {
  await show();
  pass(2700);
  expect(isShown()).toBe(true);
  pass(200);
  expect(isShown()).toBe(false);
});

it('starts again with a new timestamp, also while it fades out', async () => {
  const view = await show({ timestamp: 1 });
  pass(2000);
  view.change({ timestamp: 2 });
  pass(2700);
  expect(isShown()).toBe(true);
  view.change({ timestamp: 3 });
  pass(2700);
  expect(isShown()).toBe(true);
  pass(200);
  expect(isShown()).toBe(false);
});

it('comes and goes as the host says', async () => {
  const view = await show({ isVisible: false });
  expect(isShown()).toBe(false);
  view.change({});
  pass(500);
  view.change({ isVisible: false });
  pass(200);
  expect(isShown()).toBe(true);
  pass(200);
  expect(isShown()).toBe(false);
});

it('opens its page, when it has one', async () => {
  const heard = hearHost();
  const report = jest.spyOn(console, 'error').mockImplementation();
  const view = await show({ pageParams: { list: 1 } });
  fireEvent.press(screen.getByText('Saved'));
  view.change({ pageId: undefined });
  fireEvent.press(screen.getByText('Saved'));
  pass(1);
  expect(heard).toEqual([['openLumtorPage', { viewId: 'v', pageId: 'home', params: { list: 1 } }]]);
  expect(report).toHaveBeenCalledTimes(1);
  report.mockRestore();
});
