import { type PropsWithChildren, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { ariaProps } from '../accessibility';
import { COLLAPSIBLE_ANIMATION_TIMING } from '../theme';

interface Props extends PropsWithChildren {
  isExpanded: boolean;
}

/** Opens and closes like a drawer. Its content is gone while it is closed. */
export const Collapsible = ({ children, isExpanded }: Props) => {
  const [state, setState] = useState({ isExpanded, isMoving: false });
  const isMoving = state.isMoving || state.isExpanded !== isExpanded;
  if (state.isExpanded !== isExpanded) setState({ isExpanded, isMoving });

  const contentHeight = useSharedValue(0);
  const openness = useSharedValue(isExpanded ? 1 : 0);

  useEffect(() => {
    if (!isMoving) return;
    const settle = () => setState({ isExpanded, isMoving: false });
    openness.set(
      withTiming(isExpanded ? 1 : 0, { duration: COLLAPSIBLE_ANIMATION_TIMING }, (isFinished) => {
        if (isFinished) scheduleOnRN(settle);
      }),
    );
  }, [isExpanded, isMoving, openness]);

  // Once open it is as high as its content, which may go on growing.
  const drawer = useAnimatedStyle(() => ({
    height: isMoving ? contentHeight.get() * openness.get() : 'auto',
  }));

  if (!isExpanded && !isMoving) return null;
  return (
    <Animated.View
      // What is closing is gone for all but the eyes.
      {...ariaProps({ accessibilityElementsHidden: !isExpanded })}
      style={[styles.drawer, drawer]}
    >
      <View onLayout={({ nativeEvent }) => contentHeight.set(nativeEvent.layout.height)}>
        {children}
      </View>
    </Animated.View>
  );
};

const styles = StyleSheet.create({ drawer: { overflow: 'hidden' } });
