/*
 * Renders the bar at the bottom of the screen that tells customers their place on the waitlist and
 * reacts to a press. It compares the current position with the previous one, and a big enough gain
 * puts a celebrating slide before the one with the position. The slideshow does the timing, so the
 * bar only decides which slides to pass.
 */
import { useLocalization } from 'lumtor-store-core';
import {
  Body2,
  Color,
  DimmingTouchable,
  Header3,
  RichText,
  Icon as SharedIcon,
  TextType,
} from 'lumtor-store-design-system';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '../assets';
import type { WaitlistPosition } from '../waitlist/waitlist';
import { SlideShowAnimation } from './SlideShowAnimation';

/** Without the bottom inset. Large fonts make the bar taller. */
export const BAR_MIN_HEIGHT = 72;

/** More than 100 places, or more than a tenth of the way. The text has no singular for one place. */
export const shouldShowJumpedPosition = ({
  currentPosition,
  previousPosition = currentPosition,
}: WaitlistPosition): boolean => {
  // Positive when the customer has moved up. Without a previous position the default makes it 0,
  // which is no jump.
  const places = previousPosition - currentPosition;
  // From 50 to 44 is 6 places or 12 percent, a jump, while 50 to 45 is exactly 10 percent and is
  // not. Testing `places > 1` first rules out moves backwards and a division of zero by zero.
  return places > 1 && (places > 100 || places / previousPosition > 0.1);
};

interface SlideProps extends PropsWithChildren {
  /**
   * Names both the icon and the entry in `styles` with its height, so a new figure needs both.
   */
  figure: 'bottomBarCelebrate' | 'bottomBarLady';
  onPress: () => void;
}

/**
 * The figure stands on the lower edge and is taller than the minimum height of the bar, so it can
 * rise above it. It ends 12 + 56 = 68 from the left, within the padding of 72 that keeps the text
 * clear of it.
 */
const Slide = ({ children, figure, onPress }: SlideProps) => (
  <View style={styles.slide}>
    <DimmingTouchable onPress={onPress} style={styles.touchable} testID="Waitlist.PositionBar">
      <Icon iconKey={figure} style={[styles.figure, styles[figure]]} />
      {children}
      <View style={styles.chevronBox}>
        <SharedIcon iconKey="rightChevron" style={styles.chevron} />
      </View>
    </DimmingTouchable>
  </View>
);

interface WaitListBottomBarProps {
  position: WaitlistPosition;
  onPress: () => void;
}

/** Shows the customer's place, after celebrating a notable jump for five seconds. */
export const WaitListBottomBar = ({ onPress, position }: WaitListBottomBarProps) => {
  const { l10n } = useLocalization();
  const insets = useSafeAreaInsets();
  const { currentPosition, previousPosition = currentPosition } = position;

  // The slides have no keys, so that the touchable keeps the focus when they change.
  const jumpedSlide = (
    <Slide figure="bottomBarCelebrate" onPress={onPress}>
      <RichText
        markdown={l10n(
          'Onboarding.WaitSoftenerCurrentPositionBottomSheet.HeaderBar.JumpedSpot.COPY',
          String(previousPosition - currentPosition),
        )}
        textAlignment="CENTER"
        textType={TextType.Body1}
      />
    </Slide>
  );
  // Has the same element type as the jump slide, so React updates the mounted one instead of
  // replacing it.
  const positionSlide = (
    <Slide figure="bottomBarLady" onPress={onPress}>
      <Body2 style={styles.label}>
        {l10n('Onboarding.WaitSoftenerCurrentPositionBottomSheet.HeaderBar.CurrentPosition.COPY')}
      </Body2>
      <Header3 style={styles.position}>{currentPosition}</Header3>
    </Slide>
  );

  // A lone position slide stays without any transition. The strip for the bottom inset lies
  // outside the slideshow, so it keeps still, and being drawn later it covers a slide that sinks
  // behind it.
  return (
    <View style={styles.bar}>
      <SlideShowAnimation
        hideAnimationDuration={100}
        items={shouldShowJumpedPosition(position) ? [jumpedSlide, positionSlide] : [positionSlide]}
        showAnimationDuration={300}
        stopOnSlideDuration={5000}
      />
      <View style={[styles.inset, { height: insets.bottom }]} />
    </View>
  );
};

const styles = StyleSheet.create({
  bar: { bottom: 0, left: 0, position: 'absolute', right: 0, zIndex: 2 },
  bottomBarCelebrate: { height: 80 },
  bottomBarLady: { height: 84 },
  chevron: { height: 16, tintColor: Color.Grey3, transform: [{ rotate: '-90deg' }], width: 16 },
  chevronBox: { bottom: 0, justifyContent: 'center', position: 'absolute', right: 22, top: 0 },
  figure: { bottom: 0, left: 12, position: 'absolute', width: 56 },
  inset: { backgroundColor: Color.White },
  label: { textAlign: 'center' },
  position: { color: Color.Green1, textAlign: 'center' },
  slide: { backgroundColor: Color.White },
  touchable: {
    borderBottomWidth: 1,
    borderColor: Color.Grey1,
    borderTopWidth: 1,
    justifyContent: 'center',
    minHeight: BAR_MIN_HEIGHT,
    paddingHorizontal: 72,
    paddingVertical: 4,
  },
});
