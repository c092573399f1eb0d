import { type AnalyticsHelper, isLoading, isSuccess, useOnStateChange } from 'lumtor-store-app-kit';
import { useLocalization } from 'lumtor-store-core';
import { Color, useAccessibilitySettings } from 'lumtor-store-design-system';
import { type GiftId, GiftSelection, giftCampaignContext } from 'lumtor-store-gifts';
import { type PropsWithChildren, useCallback, useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, {
  clamp,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { ScreenName } from '../analytics';
import type { WaitlistOverviewState } from '../overview/waitlistOverviewSlice';
import { BAR_MIN_HEIGHT } from '../position/WaitListBottomBar';
import { isAlreadySelectedError, type Wave } from '../waitlist/waitlist';
import { hiddenProps } from './hiddenProps';
import { WaitSoftenerOverview, type WaitSoftenerOverviewProps } from './WaitSoftenerOverview';

const slide = { duration: 200, easing: Easing.linear };

interface WaitSoftenerSelectionContainerProps extends PropsWithChildren {
  slidesIn: boolean;
  isClosing: boolean;
  onClosed: () => void;
}

/** A white layer that slides over the overview from the bottom edge. */
const WaitSoftenerSelectionContainer = ({
  children,
  isClosing,
  onClosed,
  slidesIn,
}: WaitSoftenerSelectionContainerProps) => {
  const { height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  /** A fraction of the window's height. */
  const offset = useSharedValue(slidesIn ? 1 : 0);

  // Starts after the carousel has mounted, which could otherwise use up the whole duration.
  useEffect(() => {
    offset.set(
      withTiming(isClosing ? 1 : 0, slide, (isFinished) => {
        if (isFinished && isClosing) scheduleOnRN(onClosed);
      }),
    );
  }, [isClosing, offset, onClosed]);

  const slideStyle = useAnimatedStyle(() => ({
    // In the browser, a timing's first frame can lie before its start and overshoot backwards.
    transform: [{ translateY: clamp(offset.value, 0, 1) * height }],
  }));

  return (
    <Animated.View
      // The position bar stays on top of the layer.
      style={[styles.layer, { paddingBottom: BAR_MIN_HEIGHT + insets.bottom }, slideStyle]}
      testID="Waitlist.GiftLayer"
    >
      {children}
    </Animated.View>
  );
};

export interface WaitSoftenerGameProps
  extends Omit<WaitSoftenerOverviewProps, 'isCovered' | 'onWaveSelected' | 'updatedWaveId'>,
    Pick<WaitlistOverviewState, 'waitSoftenerSelectionState'> {
  analyticsHelper: Pick<AnalyticsHelper, 'trackScreen'>;
  /** The wave whose gifts are open from the start. Later changes are ignored. */
  selectedWave?: Wave;
  onWaitSoftenerSelect: (wave: Wave, articleId: GiftId, viewedGifts: boolean) => void;
}

interface Selection {
  wave: Wave;
  slidesIn: boolean;
  isClosing?: boolean;
}

/** The overview, and over it the gifts of one wave. Only a pick closes the gifts again. */
export const WaitSoftenerGame = ({
  analyticsHelper,
  onWaitSoftenerSelect,
  selectedWave,
  waitSoftenerSelectionState: pickState,
  ...overviewProps
}: WaitSoftenerGameProps) => {
  const { l10n } = useLocalization();
  const { isScreenReaderEnabled } = useAccessibilitySettings();
  const [selection, setSelection] = useState<Selection | undefined>(
    selectedWave && { wave: selectedWave, slidesIn: false },
  );
  const openWaveId = selection?.wave.id;

  const showWaitSoftenerSelection = (wave: Wave) => setSelection({ wave, slidesIn: true });
  const hideWaitSoftenerSelection = () =>
    setSelection((current) => current && { ...current, isClosing: true });
  const clearSelection = useCallback(() => setSelection(undefined), []);

  useEffect(() => {
    if (openWaveId === undefined) {
      analyticsHelper.trackScreen(ScreenName.WaitlistOverview);
    } else {
      analyticsHelper.trackScreen(ScreenName.WaitlistSelection, [giftCampaignContext(openWaveId)]);
    }
  }, [analyticsHelper, openWaveId]);

  useOnStateChange(pickState, {
    onSuccess: hideWaitSoftenerSelection,
    onError: ({ data }) => {
      if (isAlreadySelectedError(data)) hideWaitSoftenerSelection();
    },
  });

  return (
    <>
      {!(selection && isScreenReaderEnabled) && (
        <View {...hiddenProps(!!selection)} style={styles.overview}>
          <WaitSoftenerOverview
            {...overviewProps}
            isCovered={!!selection}
            onWaveSelected={showWaitSoftenerSelection}
            updatedWaveId={isSuccess(pickState) ? pickState.data : undefined}
          />
        </View>
      )}
      {selection && (
        <WaitSoftenerSelectionContainer
          isClosing={!!selection.isClosing}
          onClosed={clearSelection}
          slidesIn={selection.slidesIn}
        >
          <GiftSelection
            articles={selection.wave.articles}
            isLoading={isLoading(pickState)}
            onGiftSelected={(articleId, viewedGifts) => {
              if (selection.isClosing) return;
              onWaitSoftenerSelect(selection.wave, articleId, viewedGifts);
            }}
            subtitle={l10n('Onboarding.WaitSoftenerGame.Header.Subtitle.COPY')}
            title={l10n('Onboarding.WaitSoftenerGame.Header.Title.COPY')}
          />
        </WaitSoftenerSelectionContainer>
      )}
    </>
  );
};

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, backgroundColor: Color.White },
  overview: { flex: 1 },
});
