/*
 * Shows a count that opens into minus and plus when pressed and closes after a pause. One
 * visibility state drives it: each render reconciles it with the count, an effect animates the
 * signs' width to match, and the end of the animation or a timer moves it on. The count belongs to
 * the caller, so a press on a sign only calls back and the new number arrives as a prop.
 */
import { useLocalization } from 'lumtor-store-core';
import { Color, Headline1, Icon, Touchable, useLatestCallback } from 'lumtor-store-design-system';
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type Insets, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { triggerArticleInteractionHapticFeedback } from '../orderlineModels';

const ANIMATION_DURATION = 150;
const COLLAPSE_DELAY_MS = 2500;
const SIGN_WIDTH = 40;
/** How much wider the stepper is when it is expanded. */
export const EXPANSION_WIDTH = 2 * SIGN_WIDTH;
const DEFAULT_HITSLOP = { top: 12, left: 8, right: 8, bottom: 12 };

/**
 * The 1.2 lets the width run slightly past 40 before it settles. Closing has no such overshoot,
 * which would take the width below 0.
 */
const expanding = { duration: ANIMATION_DURATION, easing: Easing.bezier(0.71, 0, 0.3, 1.2) };
const collapsing = { duration: ANIMATION_DURATION, easing: Easing.bezier(0.71, 0, 0.3, 1) };

/**
 * "hiding" is an open stepper that closes because its count fell to 0; "hidden" renders nothing.
 */
type Visibility = 'hidden' | 'collapsed' | 'expanded' | 'hiding';

/**
 * Applying this to its own result changes nothing, which lets the state update during render
 * settle. At a count of 0 an expanded stepper goes to "hiding", a collapsed one straight to
 * "hidden". If the count returns while hiding, the animation ends first, and then "hidden" becomes
 * "collapsed".
 */
const applyCount = (visibility: Visibility, count: number, shouldExpand: boolean): Visibility => {
  const isOpen = visibility === 'expanded' || visibility === 'hiding';
  if (count <= 0) return isOpen ? 'hiding' : 'hidden';
  if (isOpen) return visibility;
  return shouldExpand ? 'expanded' : 'collapsed';
};

/** `Touchable` takes one margin per axis. */
const toSymmetric = ({ bottom, left, right, top }: Insets) => ({
  horizontal: Math.max(left ?? 0, right ?? 0),
  vertical: Math.max(top ?? 0, bottom ?? 0),
});

const signs = {
  minus: {
    iconKey: 'minusGrey',
    label: 'ProductDetailsPage.Stepper.MinusButton.Title.ACCESSIBILITY.LABEL',
  },
  plus: {
    iconKey: 'plusGrey',
    label: 'ProductDetailsPage.Stepper.PlusButton.Title.ACCESSIBILITY.LABEL',
  },
} as const;

interface SignProps {
  hitSlop: Insets;
  isEnabled: boolean;
  onPress: () => void;
  sign: keyof typeof signs;
  width: SharedValue<number>;
}

/**
 * A closed sign stays mounted at zero width, so it also has to give up its handler and touch
 * margin, or it could still catch presses beside the number.
 */
const Sign = ({ hitSlop, isEnabled, onPress, sign, width }: SignProps) => {
  const { l10n } = useLocalization();
  const animatedWidth = useAnimatedStyle(() => ({ width: width.get() }));
  const { iconKey, label } = signs[sign];
  return (
    <Touchable
      accessibilityElementsHidden={!isEnabled}
      accessibilityLabel={l10n(label)}
      hitSlop={isEnabled ? toSymmetric(hitSlop) : undefined}
      onPress={isEnabled ? onPress : undefined}
    >
      <Animated.View style={[styles.sign, animatedWidth]}>
        <Icon iconKey={iconKey} style={styles.icon} />
      </Animated.View>
    </Touchable>
  );
};

export interface StepperHandle {
  expand: () => void;
}

export interface StepperProps {
  ref?: Ref<StepperHandle>;
  count: number;
  /** Minus at a count of 1 calls `onCollapsedToZero` instead of `onDecreasePress`. */
  collapseOnZero?: boolean;
  hitSlop?: Insets;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  onIncreasePress: () => void;
  onDecreasePress: () => void;
  onCollapsedToZero?: () => void;
  onExpanded?: (isExpanded: boolean) => void;
  testID?: string;
}

/** A quantity bubble that expands into minus and plus, and collapses again when left alone. */
export const Stepper = ({
  collapseOnZero = false,
  containerStyle,
  count,
  hitSlop = DEFAULT_HITSLOP,
  onCollapsedToZero,
  onDecreasePress,
  onExpanded,
  onIncreasePress,
  ref,
  style,
  testID = 'Orderline.CounterCount',
}: StepperProps) => {
  const [storedVisibility, setVisibility] = useState<Visibility>('collapsed');
  // Remembers a request to expand that comes while the count is still 0, until there is something
  // to show.
  const [shouldExpand, setShouldExpand] = useState(false);
  const visibility = applyCount(storedVisibility, count, shouldExpand);
  // React renders again at once with the stored value corrected, before the children render.
  if (visibility !== storedVisibility) setVisibility(visibility);
  const isExpanded = visibility === 'expanded';

  const signWidth = useSharedValue(0);
  const hasOpened = useRef(false);
  const collapseTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useImperativeHandle(ref, () => ({ expand: () => setShouldExpand(true) }), []);

  const restartCollapseTimer = useLatestCallback(() => {
    // The end of the animation can arrive after the stepper has moved on.
    if (!isExpanded) return;
    clearTimeout(collapseTimer.current);
    // The request has been met. If it stayed true, `applyCount` would reopen the stepper as soon
    // as the timer collapsed it.
    setShouldExpand(false);
    // Counted from the end of the opening or the latest sign press: a press 2000 ms after opening
    // moves the collapse to 4500 ms.
    collapseTimer.current = setTimeout(() => setVisibility('collapsed'), COLLAPSE_DELAY_MS);
  });
  const finishHiding = useLatestCallback(() => {
    if (visibility === 'hiding') setVisibility('hidden');
  });

  useEffect(() => {
    const opens = visibility === 'expanded';
    hasOpened.current ||= opens;
    // Spares a long list one animation per row on mount.
    if (!hasOpened.current && visibility !== 'hiding') return;
    // After a plain collapse `finishHiding` does nothing, since it acts only on "hiding".
    const onEnd = opens ? restartCollapseTimer : finishHiding;
    signWidth.set(
      withTiming(opens ? SIGN_WIDTH : 0, opens ? expanding : collapsing, (finished) => {
        // False when another animation interrupts this one. The callback runs on the UI thread, so
        // the state change has to be handed to the React Native thread.
        if (finished) scheduleOnRN(onEnd);
      }),
    );
    // A timer left over from "expanded" would otherwise set "collapsed" during "hiding", which at
    // a count of 0 means "hidden", and cut the animation short.
    return () => clearTimeout(collapseTimer.current);
  }, [finishHiding, restartCollapseTimer, signWidth, visibility]);

  const reportExpanded = useLatestCallback((expanded: boolean) => onExpanded?.(expanded));
  // Also runs on mount, so the caller first hears false.
  useEffect(() => {
    reportExpanded(isExpanded);
  }, [isExpanded, reportExpanded]);

  // Must stay below all hooks, which have to run in the same order on every render.
  if (visibility === 'hidden') return null;

  const interact = () => {
    triggerArticleInteractionHapticFeedback();
    restartCollapseTimer();
  };
  const increase = () => {
    interact();
    onIncreasePress();
  };
  const decrease = () => {
    interact();
    // The caller gets one callback or the other, never both. Collapsing here also clears the timer
    // that `interact` has just restarted, through the effect's cleanup.
    if (collapseOnZero && count === 1) {
      setVisibility('collapsed');
      onCollapsedToZero?.();
    } else {
      onDecreasePress();
    }
  };

  const signProps = { hitSlop, isEnabled: isExpanded, width: signWidth };
  return (
    <View hitSlop={hitSlop} style={[styles.bubble, containerStyle, style]}>
      <Sign {...signProps} onPress={decrease} sign="minus" />
      {/* Above the signs' touch margins, so that a press on the number changes nothing. */}
      <View hitSlop={isExpanded ? undefined : hitSlop} style={styles.above}>
        <Touchable
          accessibilityState={{ expanded: isExpanded }}
          activeOpacity={0.6}
          hitSlop={isExpanded ? undefined : toSymmetric(hitSlop)}
          onPress={() => setVisibility('expanded')}
        >
          <View style={styles.countBox}>
            <Headline1 style={styles.count} testID={testID}>
              {visibility === 'hiding' ? 1 : count}
            </Headline1>
          </View>
        </Touchable>
      </View>
      <Sign {...signProps} onPress={increase} sign="plus" />
    </View>
  );
};

/**
 * The bubble is 40 wide when closed and 40 + 2 × 40 = 120 when open; `overflow` clips the icons in
 * between.
 */
const styles = StyleSheet.create({
  above: { zIndex: 1 },
  bubble: {
    alignItems: 'center',
    backgroundColor: Color.Grey1,
    borderRadius: 30,
    flexDirection: 'row',
    justifyContent: 'center',
  },
  count: { fontSize: 15 },
  countBox: { alignItems: 'center', height: 32, justifyContent: 'center', width: 40 },
  icon: { height: 12, width: 12 },
  sign: { alignItems: 'center', justifyContent: 'center', minHeight: 32, overflow: 'hidden' },
});
