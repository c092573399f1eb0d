import { clamp } from 'lumtor-store-core';
import { watchRoll } from 'lumtor-store-platform';
import { type PropsWithChildren, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { Icon } from './icons';

const MAX_ANGLE = 30;
const SENSOR_INTERVAL = 100;
const MOVE_DURATION = 500;

interface GlareViewProps extends PropsWithChildren {
  contentWidth?: number;
  glareWidth?: number;
  paddingLeft?: number;
}

/** Slides a reflection across its children as the phone tilts sideways. */
export const GlareView = ({
  children,
  contentWidth = 58,
  glareWidth = 168,
  paddingLeft = 16,
}: GlareViewProps) => {
  const offset = useSharedValue(paddingLeft + contentWidth / 2);
  const position = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));

  useEffect(
    () =>
      watchRoll(SENSOR_INTERVAL, (roll) => {
        const angle = clamp(Math.floor((roll * 180) / Math.PI), -MAX_ANGLE, MAX_ANGLE);
        const target = (angle / MAX_ANGLE) * contentWidth - glareWidth / 2 + paddingLeft;
        offset.set(withTiming(target, { duration: MOVE_DURATION }));
      }),
    [contentWidth, glareWidth, offset, paddingLeft],
  );

  return (
    <View style={styles.clip}>
      {children}
      <Animated.View style={[styles.glare, position]}>
        <Icon iconKey="glare" style={{ height: '100%', width: glareWidth }} />
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  clip: { alignSelf: 'flex-start', overflow: 'hidden' },
  glare: { bottom: 0, left: 0, pointerEvents: 'none', position: 'absolute', top: 0 },
});
