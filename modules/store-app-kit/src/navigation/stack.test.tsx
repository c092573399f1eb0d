import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { createAppStack, flatHeaderOptions, navigateOrPop } from '.';

const Stack = createAppStack();
const options = { ...flatHeaderOptions, animation: 'none' } as const;
const Empty = () => null;

const Profile = () => (
  <Stack.Navigator screenOptions={options}>
    <Stack.Screen component={Empty} name="Start" />
    <Stack.Screen component={Empty} name="Phone" />
  </Stack.Navigator>
);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const setUp = () => {
  const navigation = createNavigationContainerRef();
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenOptions={options}>
        <Stack.Screen component={Empty} name="Menu" />
        <Stack.Screen component={Empty} name="Help" />
        <Stack.Screen component={Profile} name="Profile" />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  return {
    go: (route: string, params?: object) => act(() => navigateOrPop(navigation, route, params)),
    stack: () =>
      navigation
        .getRootState()
        ?.routes.map(({ name, state }) => state?.routes.map((route) => route.name) ?? name),
  };
};

test('navigateOrPop pushes a new route and returns to one in the stack, also a nested one', () => {
  const { go, stack } = setUp();
  go('Profile');
  go('Phone');
  go('Help');
  expect(stack()).toEqual(['Menu', ['Start', 'Phone'], 'Help']);
  go('Profile', { screen: 'Start' });
  expect(stack()).toEqual(['Menu', ['Start']]);
  go('Menu');
  expect(stack()).toEqual(['Menu']);
});

test('the flat header has a back button from the second screen on', async () => {
  const { go, stack } = setUp();
  expect(screen.queryByTestId('Generic.Action.Back')).toBeNull();
  go('Help');
  fireEvent.press(screen.getByTestId('Generic.Action.Back'));
  await waitFor(() => expect(stack()).toEqual(['Menu']));
});
