import { useState } from 'react';
import type { ImageStyle, StyleProp } from 'react-native';
import type { ImageLoadEvent, ImageProps, ImageSource } from './ImageProps';

interface ImageLoading {
  source: ImageSource;
  style: StyleProp<ImageStyle>;
  onLoad: (event: ImageLoadEvent) => void;
  onError: () => void;
}

const getUri = (source: ImageSource) => (typeof source === 'object' ? source.uri : source);

/** Derives an image's source and style from its loading state. */
export const useImageLoading = (props: ImageProps): ImageLoading => {
  const { errorConfiguration, imageConfiguration, placeholderConfiguration, style } = props;
  const uri = getUri(imageConfiguration.source);
  const initial = { hasFailed: false, hasLoaded: false, uri };
  const [state, setState] = useState(initial);
  // The loading state resets when the source changes, as it does in recycled list cells.
  const { hasFailed, hasLoaded } = state.uri === uri ? state : initial;
  // Otherwise the failure would come back with its source.
  if (state.hasFailed && state.uri !== uri) setState(initial);
  const errorSource = hasFailed ? errorConfiguration?.source : undefined;
  const placeholderStyle = placeholderConfiguration?.style;
  return {
    source: errorSource ?? imageConfiguration.source,
    style: placeholderStyle && !hasLoaded ? [style, placeholderStyle] : style,
    onLoad: (event) => {
      // Re-render on load only if the placeholder's style has to be removed.
      if (placeholderStyle) setState({ hasFailed, hasLoaded: true, uri });
      if (errorSource === undefined) props.onLoad?.(event);
    },
    onError: () => setState({ hasFailed: true, hasLoaded: false, uri }),
  };
};
