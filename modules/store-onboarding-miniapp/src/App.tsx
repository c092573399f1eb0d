/*
 * Parses the launch properties, creates the Redux store from them and renders the onboarding
 * navigator inside the app's root, navigation and keyboard wrappers. The parsed data takes two
 * paths: as a JSON string into the store setup, and as an object to the coordinator, which picks
 * the first screen from it. A user update from the profile module leads back into the same store.
 */
import { useNavigationContainerRef } from '@react-navigation/native';
import {
  AnalyticsHelper,
  MiniAppRoot,
  NavigatorContainer,
  useAppStore,
  useHostEvent,
} from 'lumtor-store-app-kit';
import { KeyboardAvoidingView } from 'lumtor-store-design-system';
import { ProfileApi } from 'lumtor-store-profile';
import { ScreenName } from './analytics';
import { parseLaunchProperties } from './launchProperties';
import { OnboardingCoordinator, OnboardingRoute } from './OnboardingCoordinator';
import { resetConsentState, retrieveWaitlistData } from './overview/waitlistOverviewSlice';
import { configureAppStore } from './store';

export const App = (props: object) => {
  const initData = parseLaunchProperties(props);
  // Parsing builds a new object on every render, while equal launch data gives an equal string.
  const store = useAppStore(configureAppStore, JSON.stringify(initData));
  const analyticsHelper = AnalyticsHelper.getInstance();
  const navigationRef = useNavigationContainerRef();

  useHostEvent(ProfileApi.events().addOnUserUpdateNativeEventListener, () => {
    // The reset goes first, so the old user's consent state is cleared before the reload begins.
    store.dispatch(resetConsentState());
    store.dispatch(retrieveWaitlistData());
  });

  return (
    <MiniAppRoot store={store} withDialogs withToasts>
      <NavigatorContainer
        analyticsHelper={analyticsHelper}
        // The overview tracks its own screen views.
        analyticsScreenNameList={{
          [OnboardingRoute.WaitlistIntroduction]: ScreenName.WaitlistIntroduction,
        }}
        navigationRef={navigationRef}
      >
        <KeyboardAvoidingView>
          <OnboardingCoordinator analyticsHelper={analyticsHelper} initData={initData} />
        </KeyboardAvoidingView>
      </NavigatorContainer>
    </MiniAppRoot>
  );
};
