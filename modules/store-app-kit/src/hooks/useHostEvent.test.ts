import { renderHook } from '@testing-library/react-native';
import { EnNavigationApi } from 'lumtor-store-core';
import { scriptHost } from 'lumtor-store-testing';
import { useHostEvent } from '.';

const host = scriptHost('navigationapi');

test('calls the latest listener while mounted, and none afterwards', async () => {
  const [first, second] = [jest.fn(), jest.fn()];
  const { rerender, unmount } = renderHook(
    (listener: jest.Mock) =>
      useHostEvent(EnNavigationApi.events().addNavEventEventListener, listener),
    { initialProps: first },
  );
  await host.emit('navEvent', 1);
  rerender(second);
  await host.emit('navEvent', 2);
  unmount();
  await host.emit('navEvent', 3);

  expect(first.mock.calls).toEqual([[1]]);
  expect(second.mock.calls).toEqual([[2]]);
});
