import type { ZMLComponentFields } from 'lumtor-store-core';
import { useEffect, useRef } from 'react';
import { Asset, isAnimationAsset } from '../../../assets';
import { AnimationPlayer } from './AnimationPlayer';
import type { AnimationCommands } from './AnimationPlayerProps';

export type AnimatedAssetProps = ZMLComponentFields['ANIMATED_ASSET'];

const sourceOf = ({ id, url }: AnimatedAssetProps['source']) => {
  if (url) return { uri: url };
  const asset = id === undefined ? undefined : Asset(id);
  return asset !== undefined && isAnimationAsset(asset) ? asset : undefined;
};

/**
 * A vector animation by its address, or one of the design system. Only a change of `isPlaying` starts
 * or stops it: an animation that comes later stands still until the next one.
 */
export const AnimatedAsset = ({
  aspectRatio,
  duration,
  height,
  isPlaying = false,
  loop = false,
  resizeMode = 'contain',
  source,
  width,
}: AnimatedAssetProps) => {
  const player = useRef<AnimationCommands>(null);
  useEffect(() => {
    if (isPlaying) player.current?.play();
    else player.current?.pause();
  }, [isPlaying]);

  const animation = sourceOf(source);
  return (
    animation && (
      <AnimationPlayer
        duration={duration}
        key={source.url || source.id}
        loop={loop}
        ref={player}
        resizeMode={resizeMode}
        source={animation}
        style={{ aspectRatio, height, width }}
      />
    )
  );
};
