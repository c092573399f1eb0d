import type { ZMLComponentFields } from 'lumtor-store-core';
import { Asset, isAnimationAsset } from '../../../assets';
import { AnimationPlayer } from './AnimationPlayer';

export type AnimatedAssetProps = ZMLComponentFields['ANIMATED_ASSET'];

const sourceOf = ({ id, url }: AnimatedAssetProps['source']) => {
  if (url) return { uri: url };
  const asset = id === undefined ? undefined : Asset(id);
  return asset !== undefined && isAnimationAsset(asset) ? asset : undefined;
};

/** A vector animation by its address, or one of the design system. */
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
  const animation = sourceOf(source);
  return (
    animation && (
      <AnimationPlayer
        duration={duration}
        isPlaying={isPlaying}
        // A new player, since one that got another animation would stand still.
        key={source.url || source.id}
        loop={loop}
        resizeMode={resizeMode}
        source={animation}
        style={{ aspectRatio, height, width }}
      />
    )
  );
};
