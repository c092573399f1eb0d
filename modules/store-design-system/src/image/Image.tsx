import { Image as ExpoImage } from 'expo-image';
import { useCallback, useImperativeHandle, useRef } from 'react';
import type { ImageProps } from './ImageProps';
import { useImageLoading } from './useImageLoading';

export const Image = (props: ImageProps) => {
  const { autoplay, imageConfiguration, placeholderConfiguration, ref } = props;
  const view = useRef<ExpoImage>(null);
  const reload = useCallback(() => {
    view.current?.reloadAsync();
  }, []);
  const { onError, onLoad, source, style } = useImageLoading(props, reload);
  useImperativeHandle(
    ref,
    () => ({
      playAnimation: () => {
        view.current?.startAnimating();
        // On Android, expo-image 57 resumes a GIF that it has stopped before. One that had already
        // played to its end stays still, and only the next call starts it again. Can go once
        // `ExpoImageViewWrapper.setIsAnimating` resumes only a GIF that is running.
        view.current?.startAnimating();
        return () => view.current?.stopAnimating();
      },
    }),
    [],
  );

  return (
    <ExpoImage
      ref={view}
      style={style}
      source={source}
      autoplay={autoplay}
      contentFit={imageConfiguration.resizeMode}
      placeholder={placeholderConfiguration?.source}
      placeholderContentFit={placeholderConfiguration?.resizeMode}
      // Otherwise expo-image keeps showing the previous image until the new one has loaded.
      recyclingKey={typeof source === 'object' ? source.uri : source.toString()}
      onLoad={({ source: { isAnimated = false, width, height } }) =>
        onLoad({ nativeEvent: { isAnimated, width, height } })
      }
      onError={onError}
    />
  );
};
