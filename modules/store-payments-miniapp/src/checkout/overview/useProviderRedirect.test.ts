/*
 * Checks with fake timers that, without the in-app browser, the redirect counts as ended after two
 * seconds in the foreground.
 */
import { renderHook } from '@testing-library/react-native';
import { useProviderRedirect } from './useProviderRedirect';

test('a page that the host opens inside the app counts as open after two seconds', () => {
  jest.useFakeTimers();
  const callbacks = {
    onBrowserClose: jest.fn(),
    onBrowserFailure: jest.fn(),
    onNativeRedirect: jest.fn(),
    onNativeRedirectEnd: jest.fn(),
  };
  renderHook(() =>
    useProviderRedirect({ ...callbacks, isInappBrowserEnabled: false, url: 'https://bank' }),
  );
  // One millisecond short of the 2,000 that the hook waits, so the pair of checks pins the exact
  // limit.
  jest.advanceTimersByTime(1_999);
  expect(callbacks.onNativeRedirectEnd).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(callbacks.onNativeRedirectEnd).toHaveBeenCalledTimes(1);
});
