import { useLocalization } from 'lumtor-store-core';
import {
  Color,
  DimmingTouchable,
  draggableRef,
  Headline1,
  inertProps,
  useLatestCallback,
} from 'lumtor-store-design-system';
import {
  type PropsWithChildren,
  type ReactNode,
  useEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { Dimensions, Platform, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** The position of an open row. */
export const DELETE_BUTTON_SNAP_X = -100;

const { width } = Dimensions.get('window');
const translationSpeedFactor = Platform.OS === 'android' ? 2 : 3;
const deletedX = -translationSpeedFactor * width;
const snapPoints = [deletedX, DELETE_BUTTON_SNAP_X, 0];

/** How far ahead a release is projected, in seconds. */
const PROJECTION = 0.4;

/**
 * The point nearest to where the row is heading; the later one wins a tie. From half the window's
 * width on, it is the first point, even when the row is moving back.
 */
export const snapPoint = (value: number, velocity: number, points: readonly number[]): number => {
  'worklet';
  let nearest = points[0] ?? 0;
  if (Math.abs(value) >= width / 2) return nearest;
  const projected = -(value + PROJECTION * velocity);
  for (const point of points) {
    if (Math.abs(projected - Math.abs(point)) <= Math.abs(projected - Math.abs(nearest))) {
      nearest = point;
    }
  }
  return nearest;
};

interface SwipeableProps extends PropsWithChildren {
  id: string;
  isExpanded: boolean;
  onClose?: (id: string) => void;
  onDelete?: (id: string) => void;
}

const Swipeable = ({ children, id, isExpanded, onClose, onDelete }: SwipeableProps) => {
  const { l10n } = useLocalization();
  const translateX = useSharedValue(0);
  const offsetX = useSharedValue(0);
  const velocity = useSharedValue(0);
  const [isOpen, setIsOpen] = useState(false);
  const wasOpenedByHost = useRef(false);
  const wasDeleted = useRef(false);

  const reportDeletion = useLatestCallback(() => {
    if (wasDeleted.current) return;
    wasDeleted.current = true;
    onDelete?.(id);
  });
  const reportClose = useLatestCallback(() => {
    if (wasOpenedByHost.current) onClose?.(id);
  });

  useEffect(() => {
    if (!isExpanded || wasDeleted.current) return;
    wasOpenedByHost.current = true;
    setIsOpen(true);
    translateX.set(withTiming(DELETE_BUTTON_SNAP_X));
  }, [isExpanded, translateX]);

  const pan = useMemo(
    () =>
      Gesture.Pan()
        .withTestId(`Swipeable.${id}`)
        .activeOffsetX([-5, 5])
        .failOffsetY([-5, 5])
        .onBegin(() => {
          'worklet';
          velocity.set(0);
        })
        .onStart(() => {
          'worklet';
          offsetX.set(translateX.get());
        })
        .onUpdate((event) => {
          'worklet';
          velocity.set(event.velocityX);
          translateX.set(Math.min(offsetX.get() + event.translationX, 0));
        })
        .onEnd((_event, wasReleased) => {
          'worklet';
          // A pan that the system cancelled must not delete anything.
          const to = wasReleased
            ? snapPoint(translateX.get(), velocity.get(), snapPoints)
            : snapPoint(offsetX.get(), 0, [DELETE_BUTTON_SNAP_X, 0]);
          translateX.set(
            withTiming(to, undefined, (finished) => {
              if (finished && to === 0) scheduleOnRN(reportClose);
            }),
          );
          scheduleOnRN(setIsOpen, to !== 0);
          if (to === deletedX) scheduleOnRN(reportDeletion);
        }),
    [id, offsetX, reportClose, reportDeletion, translateX, velocity],
  );

  const onDeletePress = () => {
    translateX.set(withTiming(deletedX));
    reportDeletion();
  };

  const translation = useAnimatedStyle(() => ({ transform: [{ translateX: translateX.get() }] }));

  return (
    <View ref={draggableRef} style={styles.clip}>
      <GestureDetector gesture={pan} touchAction="pan-y">
        <Animated.View style={[styles.row, translation]}>{children}</Animated.View>
      </GestureDetector>
      <Animated.View aria-hidden={!isOpen} style={[styles.deleteContainer, translation]}>
        {/* Focusing the hidden button would make the browser scroll the row sideways. */}
        <View {...inertProps(!isOpen)} style={styles.deleteArea}>
          <DimmingTouchable activeOpacity={1} onPress={onDeletePress} style={styles.deleteButton}>
            <Headline1 style={styles.deleteTitle}>
              {l10n('Generic.Action.Delete.Value.COPY')}
            </Headline1>
          </DimmingTouchable>
        </View>
      </Animated.View>
    </View>
  );
};

/**
 * Gives `child` swipe to delete. `onSwipeToDelete` is called at most once, and the caller is
 * expected to remove the row. `swipeIsExpanded` turning true reveals the delete button; from then
 * on, `onSwipeClose` reports every closing.
 */
export const useSwipeable = (
  id: string,
  swipeIsExpanded: boolean,
  onSwipeToDelete: ((id: string) => void) | undefined,
  onSwipeClose: ((id: string) => void) | undefined,
  allowSwipe: boolean,
  child: ReactNode,
): ReactNode =>
  allowSwipe ? (
    <Swipeable
      id={id}
      isExpanded={swipeIsExpanded}
      onClose={onSwipeClose}
      onDelete={onSwipeToDelete}
    >
      {child}
    </Swipeable>
  ) : (
    child
  );

const styles = StyleSheet.create({
  // A browser scrolls a hidden overflow sideways to show a focused stepper button.
  clip: { overflow: Platform.OS === 'web' ? ('clip' as 'hidden') : 'hidden' },
  deleteArea: { flex: 1, width: -DELETE_BUTTON_SNAP_X },
  deleteButton: { alignItems: 'center', flex: 1, justifyContent: 'center' },
  // Red as far as the row can move. Behind the row, red would shine through at its edges, which
  // are not on whole pixels on every phone.
  deleteContainer: {
    backgroundColor: Color.Red1,
    bottom: 0,
    position: 'absolute',
    right: deletedX,
    top: 0,
    width: -deletedX,
  },
  deleteTitle: { color: Color.White, fontSize: 15 },
  row: { backgroundColor: Color.White },
});
