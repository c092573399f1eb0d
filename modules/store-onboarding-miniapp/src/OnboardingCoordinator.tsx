/*
 * Sets up the stack with the introduction and the overview, and picks the first of them from the
 * launch data. The introduction only moves forward to the overview. The overview draws no header
 * itself: it reports its scroll offset, title and right-hand button through callbacks, and the
 * state kept here feeds them into the navigator's header.
 */
import {
  type AnalyticsHelper,
  createAppStack,
  getDefaultScreenOptions,
} from 'lumtor-store-app-kit';
import { useLocalization } from 'lumtor-store-core';
import { AnimatedHeaderTitle } from 'lumtor-store-design-system';
import { type ReactElement, useCallback, useState } from 'react';
import { View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { WaitlistIntroductionScreenContainer } from './introduction/WaitlistIntroductionScreenContainer';
import {
  isWaitsoftenerWaveInitData,
  type OnboardingInitData,
  OnboardingInitState,
} from './launchProperties';
import { WaitlistOverviewScreenContainer } from './overview/WaitlistOverviewScreenContainer';

export enum OnboardingRoute {
  WaitlistIntroduction = 'WaitlistIntroduction',
  WaitlistOverview = 'WaitlistOverview',
}

/**
 * Neither route takes parameters; launch data reaches the screens through the render functions
 * below.
 */
const Stack = createAppStack<Record<OnboardingRoute, undefined>>();

/**
 * Everything but the introduction state opens the overview. A launch with `WAITSOFTENER_WAVE`, for
 * example, starts there too and differs only in the `waveId` it passes on.
 */
const resolveInitialRoute = ({ state }: OnboardingInitData) =>
  state === OnboardingInitState.WaitlistIntroduction
    ? OnboardingRoute.WaitlistIntroduction
    : OnboardingRoute.WaitlistOverview;

interface OnboardingCoordinatorProps {
  analyticsHelper: Pick<AnalyticsHelper, 'trackScreen'>;
  initData: OnboardingInitData;
}

export const OnboardingCoordinator = ({
  analyticsHelper,
  initData,
}: OnboardingCoordinatorProps) => {
  const { l10n } = useLocalization();
  // Undefined until the overview supplies a button, which leaves the right side of the header
  // empty.
  const [headerButton, setHeaderButton] = useState<ReactElement>();
  const [headerTitle, setHeaderTitle] = useState('');
  // A shared value, so that scrolling does not re-render the navigator.
  const scrollOffset = useSharedValue(0);

  // Called by the overview as it scrolls. The offset goes to the shared value, and setting an
  // unchanged title causes no new render. A call without a title clears the header text.
  // `useCallback` keeps the function's identity stable for effects that depend on it.
  const onScroll = useCallback(
    (offset: number, title = '') => {
      scrollOffset.set(offset);
      setHeaderTitle(title);
    },
    [scrollOffset],
  );

  // Hidden from screen readers, which read the screen's large title.
  const renderHeaderTitle = () => (
    <View aria-hidden>
      <AnimatedHeaderTitle scrollOffset={scrollOffset} text={headerTitle} />
    </View>
  );

  return (
    <Stack.Navigator
      initialRouteName={resolveInitialRoute(initData)}
      screenOptions={getDefaultScreenOptions({ l10n })}
    >
      <Stack.Screen name={OnboardingRoute.WaitlistIntroduction} options={{ headerShown: false }}>
        {({ navigation }) => (
          <WaitlistIntroductionScreenContainer
            onPress={() => navigation.navigate(OnboardingRoute.WaitlistOverview)}
          />
        )}
      </Stack.Screen>
      <Stack.Screen
        name={OnboardingRoute.WaitlistOverview}
        options={{
          // Replaces the back button, so the header offers no way back to the introduction.
          headerLeft: () => null,
          headerRight: () => headerButton,
          headerTitle: renderHeaderTitle,
          headerTitleAlign: 'center',
        }}
      >
        {() => (
          <WaitlistOverviewScreenContainer
            analyticsHelper={analyticsHelper}
            onScroll={onScroll}
            onShowHeaderRightIcon={setHeaderButton}
            waveId={isWaitsoftenerWaveInitData(initData) ? initData.waveId : undefined}
          />
        )}
      </Stack.Screen>
    </Stack.Navigator>
  );
};
