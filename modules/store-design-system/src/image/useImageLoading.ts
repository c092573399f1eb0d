import { useState } from 'react';
import type { ImageStyle, StyleProp } from 'react-native';
import type { ImageLoadEvent, ImageProps } from './ImageProps';
import type { ImageSource } from './imageConfigurations';

export interface ImageLoading {
  /** Nothing when only the placeholder is left to show. */
  source?: ImageSource;
  style: StyleProp<ImageStyle>;
  onLoad: (event: ImageLoadEvent) => void;
  onError: () => void;
}

const addressOf = (source: ImageSource) => (typeof source === 'object' ? source.uri : source);

/** What an image view has to show by how the loading goes. */
export const useImageLoading = (props: ImageProps): ImageLoading => {
  const { errorConfiguration, imageConfiguration, placeholderConfiguration, style } = props;
  const address = addressOf(imageConfiguration.source);
  const [last, setLast] = useState({ address, failures: 0, hasLoaded: false });
  // How the loading of one source went says nothing of the next.
  const { failures, hasLoaded } =
    last.address === address ? last : { failures: 0, hasLoaded: false };
  const placeholderStyle = placeholderConfiguration?.style;

  return {
    source: [imageConfiguration.source, errorConfiguration?.source][failures],
    style: placeholderStyle && !hasLoaded ? [style, placeholderStyle] : style,
    onLoad: (event) => {
      // Only a placeholder with a style of its own is worth drawing the view once more.
      if (placeholderStyle) setLast({ address, failures, hasLoaded: true });
      if (failures === 0) props.onLoad?.(event);
    },
    onError: () => setLast({ address, failures: failures + 1, hasLoaded: false }),
  };
};
