/*
 * Builds the profile's root stack and decides where each destination leads. Menu items, deep links
 * and most jumps between screens meet in one function, which hands native destinations to the host
 * and moves the stack for the others. The launch data picks the initial route, the header of the
 * menu and what dismissing a screen does. Deep links are opened in an effect, after the stack has
 * first rendered.
 */
import type { NavigationContainerRef } from '@react-navigation/native';
import type { StackNavigationOptions } from '@react-navigation/stack';
import {
  type AnalyticsHelper,
  createAppStack,
  getDefaultScreenOptions,
  headerBackButton,
  headerCloseButton,
  navigateOrPop,
  useCloseRoot,
} from 'lumtor-store-app-kit';
import { useLocalization } from 'lumtor-store-core';
import { useLatestCallback } from 'lumtor-store-design-system';
import {
  NativeNavigationDestinationType as Native,
  type NativeNavigationDestination,
} from 'lumtor-store-profile';
import { useEffect } from 'react';
import { AccountSwitchingScreenContainer } from './accountSwitching/AccountSwitchingScreenContainer';
import { type Destination, isNativeRoute, mapToDestinations } from './destinations';
import { getMyProfileInitData, type ProfileInitData, ProfileInitState } from './launchProperties';
import { MGMScreenContainer } from './mgm/MGMScreenContainer';
import { MyProfileCoordinator } from './myProfile/MyProfileCoordinator';
import type { FullScreenComponentProvider } from './overlay';
import { ParcelCoordinator } from './parcel/ParcelCoordinator';
import { type ProfileMenuItem, ProfileMenuItemType } from './profileMenu/menuItems';
import { ProfileMenuScreenContainer } from './profileMenu/ProfileMenuScreenContainer';
import { ProfileRoute, type ProfileRoutes } from './routes';

interface ProfileCoordinatorProps {
  initData: ProfileInitData;
  /** Returns nothing until the navigator is ready. */
  navigation: () => Pick<NavigationContainerRef<ProfileRoutes>, 'dispatch'> | undefined;
  analyticsHelper: AnalyticsHelper;
  fullScreenComponentProvider: FullScreenComponentProvider;
  /**
   * Serves the menu and deep links through `open`, and is also passed straight to my profile and
   * parcel.
   */
  onNativeNavigation: (destination: NativeNavigationDestination) => void;
  onPhoneNumberUpdate: (phoneNumber: string) => void;
  /**
   * Wrapped by `useCloseRoot` before a screen gets it, which is why the component leaves it in the
   * rest props instead of destructuring it.
   */
  onProfileDismiss: () => void;
}

/**
 * Created once for the module. Created during a render, it would be a new component type each
 * time, and React would remount the whole stack with its state.
 */
const Stack = createAppStack<ProfileRoutes>();

const initialRoutes = {
  [ProfileInitState.Start]: ProfileRoute.ProfileMenu,
  [ProfileInitState.MyProfile]: ProfileRoute.MyProfile,
  [ProfileInitState.Parcel]: ProfileRoute.Parcel,
};

/** By presentation mode. In any other mode the menu has no header. */
const menuHeaderButtons = new Map<unknown, (onPress: () => void) => StackNavigationOptions>([
  ['MODAL_FULL_SCREEN', headerCloseButton],
  ['NAVIGATION_STACK', headerBackButton],
]);

/**
 * An entry with an `id` belongs to the host, one with a `name` to this stack. Loyalty,
 * ParcelService and SelfService share the same id and differ just in the data that `openMenuItem`
 * adds. The Record type makes a new menu item type fail to compile until it has an entry.
 */
const menuDestinations: Record<ProfileMenuItemType, Destination> = {
  [ProfileMenuItemType.AccountSwitching]: { name: ProfileRoute.AccountSwitching },
  [ProfileMenuItemType.FAQ]: { id: Native.FAQ },
  [ProfileMenuItemType.Loyalty]: { id: Native.Page },
  [ProfileMenuItemType.MGM]: { name: ProfileRoute.MGM },
  [ProfileMenuItemType.Orders]: { id: Native.Orders },
  [ProfileMenuItemType.ParcelService]: { id: Native.Page },
  [ProfileMenuItemType.Reminder]: { id: Native.Reminder },
  [ProfileMenuItemType.SelfService]: { id: Native.Page },
  [ProfileMenuItemType.Wallet]: { id: Native.Wallet },
};

export const ProfileCoordinator = ({
  analyticsHelper,
  fullScreenComponentProvider,
  initData: launch,
  navigation: getNavigation,
  onNativeNavigation,
  onPhoneNumberUpdate,
  ...props
}: ProfileCoordinatorProps) => {
  const { l10n } = useLocalization();
  const onProfileDismiss = useCloseRoot(props.onProfileDismiss);
  // For launches other than Start, or a Start without init data, the empty object makes both
  // values undefined: no deep link is opened and the menu has no header.
  const { deeplink, presentationMode } =
    (launch.state === ProfileInitState.Start && launch.initData) || {};
  const menuHeaderButton = menuHeaderButtons.get(presentationMode);

  // The deep link effect depends on this function, so its identity has to stay the same between
  // renders. A new one on each render would open the same deep link again and again.
  const open = useLatestCallback((destination: Destination) => {
    if (isNativeRoute(destination)) onNativeNavigation(destination);
    else navigateOrPop(getNavigation(), destination.name, destination.params);
  });

  // The item's data goes along to native destinations; routes of this stack are opened without it.
  // Spreading makes a new object, so the shared table keeps its entry without data.
  const openMenuItem = ({ data, type }: ProfileMenuItem) => {
    const destination = menuDestinations[type];
    open(isNativeRoute(destination) ? { ...destination, data } : destination);
  };

  // A deep link comes with a Start launch alone, so the menu is the initial route here. The
  // destinations are opened from there in the order of the list, which lets one link lead through
  // several screens.
  useEffect(() => {
    if (deeplink) mapToDestinations(deeplink).forEach(open);
  }, [deeplink, open]);

  // Dismissing my profile depends on how it was reached: launched directly it uses the root
  // dismissal, otherwise it returns to the menu. Parcel uses the root dismissal in either case,
  // and gets init data just when the launch itself was for a parcel. The screens are render
  // functions so that they can take these values from the current render.
  return (
    <Stack.Navigator
      initialRouteName={initialRoutes[launch.state]}
      screenOptions={getDefaultScreenOptions({ l10n })}
    >
      <Stack.Screen
        name={ProfileRoute.ProfileMenu}
        options={menuHeaderButton?.(onProfileDismiss) ?? { headerShown: false }}
      >
        {() => (
          <ProfileMenuScreenContainer
            isHeaderShown={menuHeaderButton !== undefined}
            onHeaderPress={() => open({ name: ProfileRoute.MyProfile })}
            onPressItem={openMenuItem}
          />
        )}
      </Stack.Screen>
      <Stack.Screen name={ProfileRoute.MGM}>
        {() => (
          <MGMScreenContainer
            analyticsHelper={analyticsHelper}
            onMgmMissing={() => open({ name: ProfileRoute.ProfileMenu })}
          />
        )}
      </Stack.Screen>
      <Stack.Screen name={ProfileRoute.MyProfile} options={{ headerShown: false }}>
        {({ navigation }) => (
          <MyProfileCoordinator
            fullScreenComponentProvider={fullScreenComponentProvider}
            initData={getMyProfileInitData(launch)}
            onNativeNavigation={onNativeNavigation}
            onPhoneNumberUpdate={onPhoneNumberUpdate}
            onProfileDismiss={
              launch.state === ProfileInitState.MyProfile
                ? onProfileDismiss
                : () => navigateOrPop(navigation, ProfileRoute.ProfileMenu)
            }
          />
        )}
      </Stack.Screen>
      <Stack.Screen name={ProfileRoute.Parcel} options={{ headerShown: false }}>
        {() => (
          <ParcelCoordinator
            initData={launch.state === ProfileInitState.Parcel ? launch.initData : undefined}
            onNativeNavigation={onNativeNavigation}
            onProfileDismiss={onProfileDismiss}
          />
        )}
      </Stack.Screen>
      <Stack.Screen name={ProfileRoute.AccountSwitching}>
        {() => <AccountSwitchingScreenContainer />}
      </Stack.Screen>
    </Stack.Navigator>
  );
};
