import type { AnimationItem } from 'lottie-web';
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import type { AnimationPlayerProps } from './AnimationPlayerProps';

const fits = { center: 'xMidYMid meet', contain: 'xMidYMid meet', cover: 'xMidYMid slice' };

/** The animation library of the phones would load code from elsewhere. */
export const AnimationPlayer = (props: AnimationPlayerProps) => {
  const { duration, loop, ref, resizeMode, source, style } = props;
  const frame = useRef<View>(null);
  const [player, setPlayer] = useState<AnimationItem>();
  // Commands may come before the library does.
  const [isPlaying, setIsPlaying] = useState(false);
  useImperativeHandle(
    ref,
    () => ({ pause: () => setIsPlaying(false), play: () => setIsPlaying(true) }),
    [],
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: the owner has a player for each source
  useEffect(() => {
    let animation: AnimationItem | undefined;
    let isGone = false;
    // The build without expressions: those of a document would run as code.
    import('lottie-web/build/player/lottie_light')
      .then(({ default: library }) => {
        if (isGone) return;
        animation = library.loadAnimation({
          autoplay: false,
          container: frame.current as unknown as Element,
          loop,
          renderer: 'svg',
          rendererSettings: { preserveAspectRatio: fits[resizeMode] },
          // It writes into the document that it plays.
          ...('uri' in source ? { path: source.uri } : { animationData: structuredClone(source) }),
        });
        setPlayer(animation);
      })
      .catch((reason) => console.warn('The animation cannot be shown:', reason));
    return () => {
      isGone = true;
      animation?.destroy();
    };
  }, [loop, resizeMode]);

  useEffect(() => {
    if (!player) return;
    const isOver = player.currentFrame >= player.totalFrames - 1;
    if (!isPlaying) player.pause();
    else if (isOver) player.goToAndPlay(0, true);
    else player.play();
  }, [isPlaying, player]);

  // As on phones, where only the package's own animations obey.
  const ownDuration = 'uri' in source ? undefined : (1000 * (source.op - source.ip)) / source.fr;
  useEffect(() => {
    if (ownDuration && duration) player?.setSpeed(ownDuration / duration);
  }, [duration, ownDuration, player]);

  return <View ref={frame} style={style} />;
};
