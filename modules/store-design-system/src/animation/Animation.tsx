import type { AnimationObject } from 'lottie-react-native';
import { reportError } from 'lumtor-store-core';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import {
  AnimationPlayer,
  type AnimationPlayerHandle,
  type AnimationPlayerProps,
} from './AnimationPlayer';

export interface AnimationProps extends Pick<AnimationPlayerProps, 'style'> {
  source: AnimationObject;
  loop?: boolean;
  /** Shows the last frame instead of playing. Switching it off plays from the start. */
  isFinished?: boolean;
  testID?: string;
}

const handleFailure = (message: string) => reportError(message, 'Failed to load animation');

/** A decorative, bundled Lottie animation that starts playing on mount. */
export const Animation = ({
  isFinished = false,
  loop = false,
  source,
  style,
  testID,
}: AnimationProps) => {
  const player = useRef<AnimationPlayerHandle>(null);
  useEffect(() => {
    if (!isFinished) player.current?.play();
  }, [isFinished]);

  return (
    <View aria-hidden style={style} testID={testID}>
      <AnimationPlayer
        // The native players keep running when `progress` changes.
        key={String(isFinished)}
        loop={loop}
        onAnimationFailure={handleFailure}
        progress={isFinished ? 1 : undefined}
        ref={player}
        resizeMode="contain"
        source={source}
        style={fill}
      />
    </View>
  );
};

const fill = { height: '100%', width: '100%' } as const;
