import { Image as ExpoImage } from 'expo-image';
import { useImperativeHandle, useRef } from 'react';
import type { ImageProps } from './ImageProps';
import { useImageLoading } from './useImageLoading';

export const Image = (props: ImageProps) => {
  const { imageConfiguration, placeholderConfiguration, ref } = props;
  const { onError, onLoad, source, style } = useImageLoading(props);
  const view = useRef<ExpoImage>(null);
  useImperativeHandle(ref, () => ({ playAnimation: () => view.current?.startAnimating() }), []);

  return (
    <ExpoImage
      ref={view}
      style={style}
      source={source}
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
