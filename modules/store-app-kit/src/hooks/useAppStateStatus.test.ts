import { act, renderHook } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { useAppStateStatus } from '.';

it('follows AppState while mounted', () => {
  let change: (status: AppStateStatus) => void = () => undefined;
  const remove = jest.fn();
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_name, listener) => {
    change = listener as typeof change;
    return { remove };
  });
  const { result, unmount } = renderHook(useAppStateStatus);
  expect(result.current).toBe('active');
  act(() => change('background'));
  expect(result.current).toBe('background');
  unmount();
  expect(remove).toHaveBeenCalledTimes(1);
  jest.restoreAllMocks();
});
