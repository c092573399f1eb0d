import { reportError, type ZMLComponentFields } from 'lumtor-store-core';
import { useEffect, useRef, useState } from 'react';
import { AnimationPlayer, type AnimationPlayerHandle } from '../../../animation';
import { Asset, isAnimationAsset } from '../../../assets';

export type AnimatedAssetProps = ZMLComponentFields['ANIMATED_ASSET'];

const resolveSource = ({ id, url }: AnimatedAssetProps['source']) => {
  if (url) return { uri: url };
  const asset = id === undefined ? undefined : Asset(id);
  return asset !== undefined && isAnimationAsset(asset) ? asset : undefined;
};

/**
 * A Lottie animation from a URL or the bundled assets; a broken one renders nothing. Only a change
 * of `isPlaying` starts or stops it, so a new source stays paused until the next change.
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
  const player = useRef<AnimationPlayerHandle>(null);
  useEffect(() => {
    if (isPlaying) player.current?.play();
    else player.current?.pause();
  }, [isPlaying]);

  const sourceKey = source.url || source.id;
  const [failedKey, setFailedKey] = useState<string>();
  const handleFailure = (message: string) => {
    reportError(message, 'Failed to load animation');
    setFailedKey(sourceKey);
  };

  const animation = sourceKey === failedKey ? undefined : resolveSource(source);
  return (
    animation && (
      <AnimationPlayer
        duration={duration}
        key={sourceKey}
        loop={loop}
        onAnimationFailure={handleFailure}
        ref={player}
        resizeMode={resizeMode}
        source={animation}
        style={{ aspectRatio, height, width }}
      />
    )
  );
};
