import { createNavigationContainerRef } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { secureStorage } from 'lumtor-store-platform';
import { Text } from 'react-native';
import { NavigatorContainer } from '.';
import type { NavigatorContainerProps } from './NavigatorContainer';

type Routes = { Phone: undefined; Code: { digits: number }; Help: undefined };

const mockStored = new Map<string, string>();
jest.mock('expo-secure-store', () => ({
  getItemAsync: async (key: string) => mockStored.get(key) ?? null,
  setItemAsync: async (key: string, text: string) => void mockStored.set(key, text),
  deleteItemAsync: async (key: string) => void mockStored.delete(key),
}));
const key = 'NAVIGATION_STATE';

const { Navigator, Screen } = createStackNavigator<Routes>();
const trackScreen = jest.fn();

const open = async (props: Partial<NavigatorContainerProps<Routes>> = {}) => {
  const navigationRef = createNavigationContainerRef<Routes>();
  const element = (changed: typeof props = {}) => (
    <NavigatorContainer
      analyticsHelper={{ trackScreen }}
      navigationRef={navigationRef}
      {...props}
      {...changed}
    >
      <Navigator screenOptions={{ animation: 'none' }}>
        <Screen name="Phone">{() => <Text>Your number</Text>}</Screen>
        <Screen name="Code">{({ route }) => <Text>{route.params.digits} digits</Text>}</Screen>
        <Screen name="Help">{() => <Text>Call us</Text>}</Screen>
      </Navigator>
    </NavigatorContainer>
  );
  const root = render(element());
  await waitFor(() => expect(navigationRef.isReady()).toBe(true));
  return {
    navigationRef,
    root,
    change: (changed: typeof props) => root.rerender(element(changed)),
  };
};

beforeEach(() => {
  // The stack's transitions run on timers, which `waitFor` then advances inside `act`.
  jest.useFakeTimers();
  mockStored.clear();
  trackScreen.mockClear();
});
afterEach(() => jest.useRealTimers());

it('tracks each route that has a screen name, including the initial one', async () => {
  const { navigationRef } = await open({
    analyticsScreenNameList: { Phone: 'phone_number', Code: 'sms_code' },
  });
  act(() => navigationRef.setParams(undefined));
  act(() => navigationRef.navigate('Code', { digits: 4 }));
  act(() => navigationRef.setParams({ digits: 6 }));
  act(() => navigationRef.navigate('Help'));
  act(() => navigationRef.goBack());
  expect(trackScreen.mock.calls).toEqual([['phone_number'], ['sms_code'], ['sms_code']]);
});

describe('the saved navigation state', () => {
  const saveStateWhiteList = ['Code'];
  const isSaved = (expected: boolean) => waitFor(() => expect(mockStored.has(key)).toBe(expected));

  it('is saved on the listed routes and restored', async () => {
    const before = await open({ saveStateWhiteList });
    act(() => before.navigationRef.navigate('Code', { digits: 4 }));
    await isSaved(true);
    before.root.unmount();

    const after = await open({ saveStateWhiteList, restoreNavigationState: true });
    expect(screen.getByText('4 digits')).toBeTruthy();
    act(() => after.navigationRef.goBack());
    expect(screen.getByText('Your number')).toBeTruthy();
    await isSaved(false);
  });

  it('is not saved without a list of routes', async () => {
    const { navigationRef } = await open();
    const writing = jest.spyOn(secureStorage, 'setItem');
    act(() => navigationRef.navigate('Code', { digits: 4 }));
    await act(async () => undefined);
    expect(writing).not.toHaveBeenCalled();
    writing.mockRestore();
  });

  it('is removed by the next mount that does not restore it', async () => {
    mockStored.set(key, '{"routes":[{"name":"Help"}]}');
    const { change } = await open();
    expect(screen.getByText('Your number')).toBeTruthy();
    await isSaved(false);

    // Turning the flag on after mount restores nothing; turning it off still removes the state.
    mockStored.set(key, '{"routes":[{"name":"Help"}]}');
    change({ restoreNavigationState: true });
    await act(async () => undefined);
    expect(screen.getByText('Your number')).toBeTruthy();
    expect(mockStored.has(key)).toBe(true);
    change({ restoreNavigationState: false });
    await isSaved(false);
  });

  it.each([undefined, 'not JSON', 'null', '5', '{}'])(
    'is ignored when it is %j',
    async (stored) => {
      if (stored) mockStored.set(key, stored);
      await open({ restoreNavigationState: true });
      expect(screen.getByText('Your number')).toBeTruthy();
    },
  );

  it('is removed even if the earlier write is slow', async () => {
    const { navigationRef } = await open({ saveStateWhiteList });
    let finishWriting = () => {};
    const slowly = jest.spyOn(secureStorage, 'setItem').mockImplementation(
      (name, text) =>
        new Promise((resolve) => {
          finishWriting = () => resolve(void mockStored.set(name, text));
        }),
    );
    act(() => navigationRef.navigate('Code', { digits: 4 }));
    await waitFor(() => expect(slowly).toHaveBeenCalled());
    act(() => navigationRef.goBack());
    await act(async () => finishWriting());
    await isSaved(false);
    slowly.mockRestore();
  });
});
