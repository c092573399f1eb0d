import { useState } from 'react';
import type { ImageStyle, StyleProp } from 'react-native';
import type { ImageLoadEvent, ImageProps, ImageSource } from './ImageProps';

export interface ImageLoading {
  /** Undefined once the error image has failed too. */
  source?: ImageSource;
  style: StyleProp<ImageStyle>;
  onLoad: (event: ImageLoadEvent) => void;
  onError: () => void;
}

const getUri = (source: ImageSource) => (typeof source === 'object' ? source.uri : source);

/** Derives an image's source and style from its loading state. */
export const useImageLoading = (props: ImageProps): ImageLoading => {
  const { errorConfiguration, imageConfiguration, placeholderConfiguration, style } = props;
  const uri = getUri(imageConfiguration.source);
  const [state, setState] = useState({ uri, failures: 0, hasLoaded: false });
  // The loading state resets when the source changes, as it does in recycled list cells.
  const { failures, hasLoaded } = state.uri === uri ? state : { failures: 0, hasLoaded: false };
  const placeholderStyle = placeholderConfiguration?.style;

  return {
    source: [imageConfiguration.source, errorConfiguration?.source][failures],
    style: placeholderStyle && !hasLoaded ? [style, placeholderStyle] : style,
    onLoad: (event) => {
      // Re-render on load only if the placeholder's style has to be removed.
      if (placeholderStyle) setState({ uri, failures, hasLoaded: true });
      if (failures === 0) props.onLoad?.(event);
    },
    onError: () => setState({ uri, failures: failures + 1, hasLoaded: false }),
  };
};
