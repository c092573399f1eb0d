import LottieView from 'lottie-react-native';
import { useEffect, useRef } from 'react';
import type { AnimationPlayerProps } from './AnimationPlayerProps';

export const AnimationPlayer = ({ isPlaying, ...props }: AnimationPlayerProps) => {
  const player = useRef<LottieView>(null);
  useEffect(() => {
    if (isPlaying) player.current?.play();
    else player.current?.pause();
  }, [isPlaying]);

  return <LottieView {...props} ref={player} />;
};
