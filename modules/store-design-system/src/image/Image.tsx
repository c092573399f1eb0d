import { type Ref, useState } from 'react';
import type { ImageStyle, StyleProp } from 'react-native';
import type { ImageLoadEvent, ImageView } from './ImageView';
import type {
  ImageConfiguration,
  ImagePlaceholderConfiguration,
  ImageSource,
} from './imageConfigurations';
import { PlatformImage } from './PlatformImage';

export interface ImageProps {
  ref?: Ref<ImageView>;
  style?: StyleProp<ImageStyle>;
  imageConfiguration: ImageConfiguration;
  placeholderConfiguration?: ImagePlaceholderConfiguration;
  /** Shown when the image cannot be had. */
  errorConfiguration?: Pick<ImageConfiguration, 'source'>;
  /** Called for the image itself, not for what stands in its place. */
  onLoad?: (event: ImageLoadEvent) => void;
}

const addressOf = (source: ImageSource) => (typeof source === 'object' ? source.uri : source);

export const Image = ({
  ref,
  style,
  imageConfiguration,
  placeholderConfiguration: placeholder,
  errorConfiguration,
  onLoad,
}: ImageProps) => {
  const address = addressOf(imageConfiguration.source);
  const [last, setLast] = useState({ address, hasFailed: false, hasLoaded: false });
  // What became of one source says nothing of the next.
  const { hasFailed, hasLoaded } =
    last.address === address ? last : { hasFailed: false, hasLoaded: false };
  const source = (hasFailed && errorConfiguration?.source) || imageConfiguration.source;

  return (
    <PlatformImage
      ref={ref}
      style={placeholder?.style && !hasLoaded ? [style, placeholder.style] : style}
      image={{ ...imageConfiguration, source }}
      placeholder={placeholder}
      onLoad={(event) => {
        // Only a placeholder with a look of its own is worth drawing the view again.
        if (placeholder?.style) setLast({ address, hasFailed, hasLoaded: true });
        if (!hasFailed) onLoad?.(event);
      }}
      onError={() => setLast({ address, hasFailed: true, hasLoaded: false })}
    />
  );
};
