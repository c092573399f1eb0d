import { identity, NEVER, of } from 'rxjs';
import { ChangeTracker } from './ChangeTracker';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a change that the server never answers is waited for ten seconds, and by one launch only', () => {
  const tracker = new ChangeTracker<string>();
  const observe = () => {
    const values: boolean[] = [];
    tracker.isChanging$.subscribe((isChanging) => values.push(isChanging));
    return values;
  };
  const launch = observe();
  const change = tracker.change(NEVER, identity).subscribe();
  const nextLaunch = observe();
  jest.advanceTimersByTime(9_999);
  expect(launch).toEqual([false, true]);
  jest.advanceTimersByTime(1);
  expect(launch).toEqual([false, true, false]);
  expect(nextLaunch).toEqual([false]);

  // It may still take effect, so each payment has to ask the server first.
  const read = () => tracker.read(of('profile')).subscribe();
  read();
  expect(tracker.isLatest('profile')).toBe(false);
  change.unsubscribe();
  read();
  expect(tracker.isLatest('profile')).toBe(true);
});
