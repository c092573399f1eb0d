import type { Ref } from 'react';
import { Pressable as PlatformPressable, type PressableProps, type View } from 'react-native';
import { ignoreStrayPress, type PressOptions } from './strayPress';

/** React Native's `Pressable`, without the stray presses of a double tap. */
export const Pressable = ({
  needsPause,
  onPress,
  pressKey,
  ...props
}: PressableProps & PressOptions & { ref?: Ref<View> }) => (
  <PlatformPressable {...props} onPress={ignoreStrayPress(onPress, { needsPause, pressKey })} />
);
