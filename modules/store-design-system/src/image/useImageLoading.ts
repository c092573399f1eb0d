import { useEffect, useState } from 'react';
import type { ImageStyle, StyleProp } from 'react-native';
import type { ImageLoadEvent, ImageProps, ImageSource } from './ImageProps';

interface ImageLoading {
  source: ImageSource;
  style: StyleProp<ImageStyle>;
  onLoad: (event: ImageLoadEvent) => void;
  onError: () => void;
}

const getUri = (source: ImageSource) => (typeof source === 'object' ? source.uri : source);

const MAX_RETRY_DELAY = 60 * 60 * 1000;

/** 5, 10, 20 seconds and so on. */
const getRetryDelay = (failures: number) => Math.min(2500 * 2 ** failures, MAX_RETRY_DELAY);

/**
 * Derives an image's source and style from its loading state. After a failure it calls `reload`,
 * unless there is an error image to show. `reload` must be stable.
 */
export const useImageLoading = (props: ImageProps, reload: () => void): ImageLoading => {
  const { errorConfiguration, imageConfiguration, placeholderConfiguration, style } = props;
  const uri = getUri(imageConfiguration.source);
  const initial = { failures: 0, hasLoaded: false, uri };
  const [state, setState] = useState(initial);
  // The loading state resets when the source changes, as it does in recycled list cells.
  const { failures, hasLoaded } = state.uri === uri ? state : initial;
  // Otherwise the failure would come back with its source.
  if (state.failures > 0 && state.uri !== uri) setState(initial);
  const errorSource = failures > 0 ? errorConfiguration?.source : undefined;

  // Neither bundled assets nor images without a source can load later.
  const canRetry = typeof uri === 'string' && !errorConfiguration;
  useEffect(() => {
    if (failures === 0 || !canRetry) return;
    const timer = setTimeout(reload, getRetryDelay(failures));
    return () => clearTimeout(timer);
  }, [canRetry, failures, reload]);

  const placeholderStyle = placeholderConfiguration?.style;
  return {
    source: errorSource ?? imageConfiguration.source,
    style: placeholderStyle && !hasLoaded ? [style, placeholderStyle] : style,
    onLoad: (event) => {
      const isErrorImage = errorSource !== undefined;
      // Re-render on load only to remove the placeholder's style or to stop the retries.
      if (placeholderStyle || (failures > 0 && !isErrorImage)) {
        setState({ failures: isErrorImage ? failures : 0, hasLoaded: true, uri });
      }
      if (!isErrorImage) props.onLoad?.(event);
    },
    onError: () => setState({ failures: failures + 1, hasLoaded: false, uri }),
  };
};
