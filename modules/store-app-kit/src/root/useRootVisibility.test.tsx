/*
 * Mounts several mini-app roots side by side, as a host does, and checks which of them counts as
 * the front one. Two signs reveal it: the root that displays a toast, and whether a back press is
 * handled by its navigator. The order changes when roots mount or unmount, when the host emits
 * events for a view id, when a root closes itself and when the customer uses one.
 */
import { createNavigationContainerRef } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { configureStore } from '@reduxjs/toolkit';
import { act, fireEvent, render } from '@testing-library/react-native';
import { EnNavigationApi } from 'lumtor-store-core';
import { ToastProvider } from 'lumtor-store-design-system';
import { scriptHost, setUpBackButton } from 'lumtor-store-testing';
import { Platform, Text, TextInput } from 'react-native';
import { NavigatorContainer } from '../navigation';
import { MiniAppRoot, useCloseRoot, useRootVisibility } from '.';

const host = scriptHost('navigationapi');
const pressBack = setUpBackButton();
/**
 * The host's names for the two events, in the order in which `Page` subscribes to them.
 */
const [appear, disappear] = ['navEvent', 'onNavButtonClick'];
const events = EnNavigationApi.events();
const store = configureStore({ reducer: () => null });

/**
 * A root without a navigator, so no screen of its own can take a back press.
 */
const Page = ({ viewId }: { viewId: string }) => {
  useRootVisibility(
    viewId,
    events.addNavEventEventListener,
    events.addOnNavButtonClickEventListener,
  );
  return <TextInput testID={viewId} />;
};
const mountPage = (viewId: string) =>
  render(
    <MiniAppRoot store={store} withToasts>
      <Page viewId={viewId} />
    </MiniAppRoot>,
  );

const { Navigator, Screen } = createStackNavigator<{ Menu: undefined; Name: undefined }>();
const navigationRef = createNavigationContainerRef<{ Menu: undefined; Name: undefined }>();
const mountProfile = () =>
  render(
    <MiniAppRoot store={store} withToasts>
      <NavigatorContainer analyticsHelper={{ trackScreen() {} }} navigationRef={navigationRef}>
        <Navigator screenOptions={{ animation: 'none' }}>
          <Screen name="Menu">{() => <Text>Menu</Text>}</Screen>
          <Screen name="Name">{() => <Text>Name</Text>}</Screen>
        </Navigator>
      </NavigatorContainer>
    </MiniAppRoot>,
  );

/**
 * Does not unmount anything, so the wallet stays mounted after its close button, like a root that
 * the host is slow to remove.
 */
const onClose = jest.fn();
const Wallet = () => <Text onPress={useCloseRoot(onClose)}>Close</Text>;
const mountWallet = () =>
  render(
    <MiniAppRoot store={store}>
      <NavigatorContainer
        analyticsHelper={{ trackScreen() {} }}
        navigationRef={createNavigationContainerRef<object>()}
      >
        <Wallet />
      </NavigatorContainer>
    </MiniAppRoot>,
  );

it('gives back presses and toasts to the root that the customer sees', async () => {
  const toasts = ToastProvider.getInstance();
  const roots = { shop: mountPage('shop') } as Record<string, ReturnType<typeof render>>;
  // Shows a toast and returns the names of the roots that display it. A result with one name also
  // proves that no other root shows it.
  const toastRoots = () => {
    act(() => toasts.show('Not saved'));
    return Object.keys(roots).filter((name) => roots[name]?.queryByText('Not saved'));
  };

  // A sheet that opens before the host has told the new page below that it appeared.
  roots.sheet = mountPage('sheet');
  await host.emit(appear, 'shop');
  expect(toastRoots()).toEqual(['sheet']);
  roots.sheet.unmount();
  delete roots.sheet;

  // From the shop's tab to the profile's.
  await host.emit(disappear, 'shop');
  roots.profile = mountProfile();
  // Gives the profile a screen to go back from, so a later back press has a visible effect.
  act(() => navigationRef.navigate('Name'));
  expect(toastRoots()).toEqual(['profile']);

  // A page above the profile.
  roots.page = mountPage('page');
  expect(toastRoots()).toEqual(['page']);
  // The page in front has nothing to go back to, and the press must not reach the profile's
  // navigator below.
  expect(pressBack()).toBe(false);
  roots.page.unmount();
  delete roots.page;

  // Back to the shop's tab; the host has no event for the profile.
  await host.emit(appear, 'shop');
  expect(toastRoots()).toEqual(['shop']);
  expect(pressBack()).toBe(false);
  // The profile is still on its second screen, so the press before did not slip through to it.
  expect(navigationRef.getCurrentRoute()?.name).toBe('Name');

  // With the shop gone, the profile is in front again without an event of its own.
  await host.emit(disappear, 'shop');
  expect(toastRoots()).toEqual(['profile']);
  expect(pressBack()).toBe(true);
  expect(navigationRef.getCurrentRoute()?.name).toBe('Menu');
  // The first press went from Name to Menu; on the first screen there is nothing left to handle
  // the second.
  expect(pressBack()).toBe(false);
  act(() => toasts.hide(false));
});

it('leaves a root hidden when iOS corrects what was typed there', async () => {
  const profile = mountPage('profile');
  const shop = mountPage('shop');
  await host.emit(disappear, 'shop');
  // The shop is hidden but still mounted. Outside Android its root has no change handler, so this
  // event must not bring it to the front.
  fireEvent(shop.getByTestId('shop'), 'changeCapture');
  act(() => ToastProvider.getInstance().show('Not saved'));
  expect(profile.queryByText('Not saved')).not.toBeNull();
  act(() => ToastProvider.getInstance().hide(false));
});

test.each([
  [
    'its close button',
    (wallet: ReturnType<typeof render>) => fireEvent.press(wallet.getByText('Close')),
  ],
  ['a back press', pressBack],
])('a root that is closed by %s gets the next back press only if it is used', (_, close) => {
  // Replaced before the roots mount, because `AppProvider` reads the platform while rendering to
  // decide whether text changes count as use.
  const platform = jest.replaceProperty(Platform, 'OS', 'android');
  const profile = mountProfile();
  act(() => navigationRef.navigate('Name'));
  const wallet = mountWallet();
  close(wallet);
  // The wallet is still mounted, yet the press already belongs to the profile.
  expect(pressBack()).toBe(true);
  expect(navigationRef.getCurrentRoute()?.name).toBe('Menu');

  act(() => navigationRef.navigate('Name'));
  for (const use of [
    'startShouldSetResponderCapture',
    'clickCapture',
    'changeCapture',
    'submitEditingCapture',
  ]) {
    fireEvent(wallet.getByText('Close'), use);
    // Each kind of use puts the wallet in front. It has no screen to go back from, so the press is
    // let through, which puts it behind the profile again for the next round.
    expect(pressBack()).toBe(false);
  }
  // Without a new use of the wallet, the profile handles this press.
  expect(pressBack()).toBe(true);
  wallet.unmount();
  profile.unmount();
  platform.restore();
});
