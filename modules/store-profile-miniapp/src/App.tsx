/*
 * Turns the launch properties into a running profile: they are parsed, used to seed a Redux store,
 * and handed to the coordinator that picks the first screen. Three host events then act from
 * outside the screens, by reloading the user in that store or by moving the stack. Navigation goes
 * through one container ref, shared by the listeners and the coordinator by way of a getter.
 */
import { useNavigationContainerRef } from '@react-navigation/native';
import {
  AnalyticsHelper,
  MiniAppRoot,
  NavigatorContainer,
  navigateOrPop,
  TabContext,
  useAppStore,
  useHostEvent,
} from 'lumtor-store-app-kit';
import { useEffect } from 'react';
import { profileScreenNameList } from './analytics';
import {
  getMyProfileInitData,
  getProfileMode,
  MyProfileInitState,
  type ProfileInitData,
  ProfileInitState,
  parseLaunchProperties,
} from './launchProperties';
import { overlayFullScreenComponentProvider } from './overlay';
import { ProfileCoordinator } from './ProfileCoordinator';
import { profileEvents } from './ProfileEventsProxyImpl';
import { MyProfileRoute, ProfileRoute, type ProfileRoutes } from './routes';
import { sharedSlice } from './shared/sharedSlice';
import { configureAppStore } from './store';

/**
 * The profile mode is dispatched before the store is returned, so whoever receives the store finds
 * the mode already set.
 */
const createStore = (launch: ProfileInitData) => {
  const store = configureAppStore();
  const myProfile = getMyProfileInitData(launch);
  store.dispatch(sharedSlice.actions.setProfileMode(getProfileMode(myProfile)));
  // The form falls back to the user's number and flags, and no screen below it loads the user.
  if (myProfile.state === MyProfileInitState.PhoneNumber) {
    store.dispatch(sharedSlice.actions.retrieveUser());
  }
  return store;
};

const ProfileRoot = ({ launch }: { launch: ProfileInitData }) => {
  const store = useAppStore(() => createStore(launch));
  const analyticsHelper = AnalyticsHelper.getInstance();
  const navigationRef = useNavigationContainerRef<ProfileRoutes>();
  // Readiness is checked at each call. A ref that becomes ready causes no render, so a value taken
  // while rendering could stay undefined for the listeners.
  const getNavigation = () => (navigationRef.isReady() ? navigationRef : undefined);

  useEffect(() => analyticsHelper.setTabContext(TabContext.Profile), [analyticsHelper]);

  useHostEvent(profileEvents.addOnUserUpdateNativeEventListener, () =>
    store.dispatch(sharedSlice.actions.retrieveUser()),
  );
  // A parcel launch ignores this event altogether, with neither a reload nor a jump to the start
  // of my profile.
  useHostEvent(profileEvents.addOnPhoneNumberVerifiedEventListener, () => {
    if (launch.state === ProfileInitState.Parcel) return;
    store.dispatch(sharedSlice.actions.retrieveUser());
    navigateOrPop(getNavigation(), ProfileRoute.MyProfile, { screen: MyProfileRoute.Start });
  });
  useHostEvent(profileEvents.addOnResetStackEventListener, () => {
    const navigation = getNavigation();
    // Already on the menu there is nothing to reset. While the navigator isn't ready the name is
    // undefined, so the call below still runs, with undefined as its navigation.
    if (navigation?.getCurrentRoute()?.name === ProfileRoute.ProfileMenu) return;
    navigateOrPop(navigation, ProfileRoute.ProfileMenu);
  });

  return (
    <MiniAppRoot store={store} withToasts>
      <NavigatorContainer
        analyticsHelper={analyticsHelper}
        analyticsScreenNameList={profileScreenNameList}
        navigationRef={navigationRef}
      >
        <ProfileCoordinator
          analyticsHelper={analyticsHelper}
          fullScreenComponentProvider={overlayFullScreenComponentProvider}
          initData={launch}
          navigation={getNavigation}
          onNativeNavigation={profileEvents.emitNavigate}
          onPhoneNumberUpdate={profileEvents.emitOnPhoneNumberUpdate}
          onProfileDismiss={profileEvents.emitOnProfileDismiss}
        />
      </NavigatorContainer>
    </MiniAppRoot>
  );
};

/**
 * Parsing may give a new object on each render, but the key compares its JSON text, so equal
 * launch properties keep the store and the stack.
 */
export const App = (props: object) => {
  const launch = parseLaunchProperties(props);
  // Other launch properties start afresh, with a new store and a new stack.
  return <ProfileRoot key={JSON.stringify(launch)} launch={launch} />;
};
