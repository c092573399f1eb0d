import { useState } from 'react';
import type { ImageStyle, StyleProp } from 'react-native';
import type { ImageLoadEvent, ImageProps } from './ImageProps';
import type { ImageSource } from './imageConfigurations';

export interface ImageLoading {
  source: ImageSource;
  style: StyleProp<ImageStyle>;
  onLoad: (event: ImageLoadEvent) => void;
  onError: () => void;
}

const addressOf = (source: ImageSource) => (typeof source === 'object' ? source.uri : source);

/** What an image view has to show by how the loading goes. */
export const useImageLoading = ({
  errorConfiguration,
  imageConfiguration: { source },
  onLoad,
  placeholderConfiguration,
  style,
}: ImageProps): ImageLoading => {
  const address = addressOf(source);
  const [ended, setEnded] = useState({ address, hasFailed: false, hasLoaded: false });
  // How the loading of one source ended says nothing of the next.
  const isSame = ended.address === address;
  const hasFailed = isSame && ended.hasFailed;
  const hasLoaded = isSame && ended.hasLoaded;
  const placeholderStyle = placeholderConfiguration?.style;

  return {
    source: (hasFailed && errorConfiguration?.source) || source,
    style: placeholderStyle && !hasLoaded ? [style, placeholderStyle] : style,
    onLoad: (event) => {
      // Only a placeholder with a style of its own is worth drawing the view once more.
      if (placeholderStyle) setEnded({ address, hasFailed, hasLoaded: true });
      if (!hasFailed) onLoad?.(event);
    },
    onError: () => setEnded({ address, hasFailed: true, hasLoaded: false }),
  };
};
