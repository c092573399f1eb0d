/*
 * Shows the wait softener game with the waitlist position in a bar below it and the details in a
 * bottom sheet. Two load states are kept apart: the main one decides whether the screen appears at
 * all, while the position only adds the bar and the sheet once it has loaded. Effects request the
 * data on mount, retry a failed position when the app becomes active, and hand the header button
 * to the navigator. Props that aren't used here pass straight through to the game.
 */
import {
  isError,
  isSuccess,
  UnloadedView,
  useAppStateStatus,
  useOnChange,
} from 'lumtor-store-app-kit';
import { useLocalization } from 'lumtor-store-core';
import { ToggleBottomSheet } from 'lumtor-store-design-system';
import { type ReactElement, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScreenName } from '../analytics';
import { LogoutButton, ProfileButton } from '../components/headerButtons';
import { WaitListBottomBar } from '../position/WaitListBottomBar';
import { getSheetTitle, WaitlistBottomSheet } from '../position/WaitlistBottomSheet';
import { WaitSoftenerGame, type WaitSoftenerGameProps } from '../waitSofteners/WaitSoftenerGame';
import type { WaitlistOverviewState } from './waitlistOverviewSlice';

export interface WaitlistOverviewScreenCallbacks
  extends Pick<WaitSoftenerGameProps, 'acceptConsentRequest' | 'onWaitSoftenerSelect'> {
  onComponentDidMount: () => void;
  onErrorRetryPress: () => void;
  onMyProfilePress: () => void;
  onUserLogout: () => void;
  /**
   * Reloads the position alone, whereas `onErrorRetryPress` serves the error view of the whole
   * screen.
   */
  retrievePosition: () => void;
}

interface WaitlistOverviewScreenProps
  extends WaitlistOverviewScreenCallbacks,
    WaitlistOverviewState,
    Pick<WaitSoftenerGameProps, 'analyticsHelper' | 'onScroll' | 'selectedWave' | 'waves'> {
  /**
   * Undefined means not known yet, which is different from false.
   */
  canAccessProfile?: boolean;
  onShowHeaderRightIcon: (button: ReactElement) => void;
}

export const WaitlistOverviewScreen = ({
  canAccessProfile,
  onComponentDidMount,
  onErrorRetryPress,
  onMyProfilePress,
  onShowHeaderRightIcon,
  onUserLogout,
  positionState,
  retrievePosition,
  state,
  ...gameProps
}: WaitlistOverviewScreenProps) => {
  const { l10n } = useLocalization();
  const [isSheetShown, setIsSheetShown] = useState(false);

  useEffect(() => {
    onComponentDidMount();
  }, [onComponentDidMount]);

  // A failed position shows no error, and so offers no retry.
  const isActive = useAppStateStatus() === 'active';
  // Acts on the change to active only. If the position failed, returning from the background
  // requests it again; going to the background fails the `isActive` check and does nothing.
  useOnChange(isActive, () => {
    if (isActive && isError(positionState)) retrievePosition();
  });

  // Waits until access is known, so the logout button doesn't flash up before the profile button.
  // True gives the profile button, false the logout button. As this runs before the early return
  // below, the header gets its button even while the main data is loading or has failed.
  useEffect(() => {
    if (canAccessProfile === undefined) return;
    onShowHeaderRightIcon(
      canAccessProfile ? (
        <ProfileButton onPress={onMyProfilePress} />
      ) : (
        <LogoutButton onPress={onUserLogout} />
      ),
    );
  }, [canAccessProfile, onMyProfilePress, onShowHeaderRightIcon, onUserLogout]);

  // Has to come after all hooks, and narrows `state` so that its data can be read below.
  if (!isSuccess(state)) return <UnloadedView onRetry={onErrorRetryPress} state={state} />;

  // The sheet is no route of the navigator, so opening it is tracked by hand, once per press on
  // the bar.
  const showWaitlistBottomSheet = () => {
    setIsSheetShown(true);
    gameProps.analyticsHelper.trackScreen(ScreenName.WaitlistBottomSheet);
  };

  return (
    <View style={styles.screen}>
      {isSuccess(positionState) && (
        <>
          <WaitListBottomBar onPress={showWaitlistBottomSheet} position={positionState.data} />
          <ToggleBottomSheet
            accessibilityLabel={getSheetTitle(l10n, positionState.data)}
            onDismiss={() => setIsSheetShown(false)}
            renderContent={() => <WaitlistBottomSheet position={positionState.data} />}
            show={isSheetShown}
          />
        </>
      )}
      <WaitSoftenerGame {...gameProps} consentRequest={state.data.consentRequest} />
    </View>
  );
};

// The bar and the gift selection slide in from below the screen.
const styles = StyleSheet.create({ screen: { flex: 1, overflow: 'hidden' } });
