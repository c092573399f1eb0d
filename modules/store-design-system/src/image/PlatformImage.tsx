import { Image as ExpoImage } from 'expo-image';
import { type Ref, useImperativeHandle, useRef } from 'react';
import type { ImageStyle, StyleProp } from 'react-native';
import type { ImageLoadEvent, ImageView } from './ImageView';
import type { ImageConfiguration } from './imageConfigurations';

export interface PlatformImageProps {
  ref?: Ref<ImageView>;
  style?: StyleProp<ImageStyle>;
  image: ImageConfiguration;
  placeholder?: ImageConfiguration;
  onLoad: (event: ImageLoadEvent) => void;
  onError: () => void;
}

export const PlatformImage = (props: PlatformImageProps) => {
  const { ref, style, image, placeholder, onLoad, onError } = props;
  const view = useRef<ExpoImage>(null);
  useImperativeHandle(ref, () => ({ playAnimation: () => view.current?.startAnimating() }), []);

  return (
    <ExpoImage
      ref={view}
      style={style}
      source={image.source}
      contentFit={image.resizeMode}
      placeholder={placeholder?.source}
      placeholderContentFit={placeholder?.resizeMode}
      // Without it the last picture would stay until the next has come.
      recyclingKey={typeof image.source === 'object' ? image.source.uri : String(image.source)}
      onLoad={({ source: { isAnimated = false, width, height } }) =>
        onLoad({ nativeEvent: { isAnimated, width, height } })
      }
      onError={onError}
    />
  );
};
