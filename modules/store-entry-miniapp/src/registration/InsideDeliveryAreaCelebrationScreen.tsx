import { useLocalization } from 'lumtor-store-core';
import { VectorAnimation } from 'lumtor-store-design-system';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { resolveAsset } from '../assets/AppAssets';
import { Title } from '../components/texts';

const CELEBRATION_MS = 2500;
const FADE_MS = 150;

interface Props {
  /** Renders what takes the celebration's place. */
  onCelebrationFinished: () => ReactNode;
}

export const InsideDeliveryAreaCelebrationScreen = ({ onCelebrationFinished }: Props) => {
  const { l10n } = useLocalization();
  const distance = useWindowDimensions().height / 3;
  const [isFinished, setIsFinished] = useState(false);
  const celebrationOpacity = useSharedValue(1);
  const contentOpacity = useSharedValue(0);

  useEffect(() => {
    const fade = { duration: FADE_MS, easing: Easing.linear };
    const timers = [
      setTimeout(() => celebrationOpacity.set(withTiming(0, fade)), CELEBRATION_MS),
      setTimeout(() => {
        setIsFinished(true);
        contentOpacity.set(withTiming(1, fade));
      }, CELEBRATION_MS + FADE_MS),
    ];
    return () => timers.forEach(clearTimeout);
  }, [celebrationOpacity, contentOpacity]);

  const celebrationStyle = useAnimatedStyle(() => ({
    opacity: celebrationOpacity.get(),
    transform: [{ translateY: distance * (celebrationOpacity.get() - 1) }],
  }));
  const contentStyle = useAnimatedStyle(() => ({
    opacity: contentOpacity.get(),
    transform: [{ translateY: distance * (1 - contentOpacity.get()) }],
  }));

  return (
    <View style={styles.screen}>
      {isFinished ? (
        <Animated.View key="content" style={[styles.content, contentStyle]}>
          {onCelebrationFinished()}
        </Animated.View>
      ) : (
        <Animated.View
          key="celebration"
          testID="Entry.Celebration"
          style={[styles.celebration, celebrationStyle]}
        >
          <VectorAnimation loop source={resolveAsset('balloons')} style={styles.animation} />
          <Title>{l10n('Entry.Email.HeaderNoBusinessRegistration.Title.COPY')}</Title>
        </Animated.View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  animation: { height: 228 },
  celebration: { flex: 1, gap: 32, justifyContent: 'center', paddingHorizontal: 32 },
  content: { flex: 1 },
  screen: { flex: 1, overflow: 'hidden' },
});
