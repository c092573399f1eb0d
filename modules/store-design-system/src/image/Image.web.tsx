import { type SyntheticEvent, useCallback, useImperativeHandle, useState } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native';
import { unstable_createElement as createElement } from 'react-native-web';
import { createSharedStyles } from '../theme';
import type { ImageConfiguration, ImageProps, ImageSource } from './ImageProps';
import { useImageLoading } from './useImageLoading';

const tintFilters = new Map<string, string>();

/** Returns a CSS filter that tints an image. All images of one colour share an SVG filter. */
const tintFilter = (color: string): string => {
  let filter = tintFilters.get(color);
  if (!filter) {
    const id = `image-tint-${tintFilters.size + 1}`;
    const container = document.createElement('div');
    container.innerHTML = `<svg width="0" height="0" style="position:absolute" aria-hidden="true">
      <filter id="${id}" color-interpolation-filters="sRGB">
        <feFlood /><feComposite in2="SourceAlpha" operator="in" />
      </filter>
    </svg>`;
    // Not interpolated into the HTML above: colours come from server documents.
    container.querySelector('feFlood')?.setAttribute('flood-color', color);
    document.body.append(container);
    filter = `url(#${id})`;
    tintFilters.set(color, filter);
  }
  return filter;
};

/** On web, Metro resolves bundled assets to `{ uri }` objects too. */
const getUri = (source?: ImageSource) => (typeof source === 'object' ? source.uri : undefined);

const placeholderStyles = createSharedStyles<object>();

const placeholderStyle = ({ source, resizeMode = 'cover' }: ImageConfiguration): object => {
  const uri = getUri(source);
  const key = `${resizeMode} ${uri}`;
  return (
    placeholderStyles.get(key) ??
    placeholderStyles.add(key, {
      backgroundImage: `url(${JSON.stringify(uri)})`,
      backgroundPosition: 'center',
      backgroundRepeat: 'no-repeat',
      backgroundSize: resizeMode,
    })
  );
};

const hasFixedSize = ({ aspectRatio, height, width }: ImageStyle) =>
  aspectRatio ? width || height : width && height;

/**
 * A plain `<img>`, since product grids hold hundreds of images. expo-image and react-native-web
 * both render several elements per image and re-render them on load.
 */
export const Image = (props: ImageProps) => {
  const { imageConfiguration, placeholderConfiguration: placeholder, ref } = props;
  const [brokenUri, setBrokenUri] = useState<string>();
  const reload = useCallback(() => setBrokenUri(undefined), []);
  const { onError, onLoad, source, style } = useImageLoading(props, reload);
  // Browsers autoplay animated images.
  useImperativeHandle(ref, () => ({ playAnimation: () => () => {} }), []);

  const uri = getUri(source);
  // A recycled list cell can return to this source.
  if (brokenUri && brokenUri !== uri) setBrokenUri(undefined);
  const flatStyle = StyleSheet.flatten(style) ?? {};
  const renderImage = (imageStyle: StyleProp<ImageStyle>) => {
    const elementStyle = [
      styles.image,
      styles[imageConfiguration.resizeMode ?? 'cover'],
      placeholder && placeholderStyle(placeholder),
      imageStyle,
      typeof flatStyle.tintColor === 'string' && { filter: tintFilter(flatStyle.tintColor) },
    ];
    // An `<img>` with a missing or failed source would show the broken-image icon.
    if (!uri || uri === brokenUri) return createElement('div', { style: elementStyle });
    return createElement('img', {
      // Remount on a source change; a reused element keeps the old image until the new one loads.
      key: uri,
      alt: '',
      draggable: false,
      loading: 'lazy',
      src: uri,
      style: elementStyle,
      onError: () => {
        setBrokenUri(uri);
        onError();
      },
      onLoad: ({ currentTarget }: SyntheticEvent<HTMLImageElement>) => {
        // Remove the placeholder imperatively to avoid a re-render.
        currentTarget.style.backgroundImage = 'none';
        const { naturalHeight: height, naturalWidth: width } = currentTarget;
        onLoad({ nativeEvent: { isAnimated: false, width, height } });
      },
    });
  };

  // A bare `<img>` would take its intrinsic size instead of stretching.
  return hasFixedSize(flatStyle) ? (
    renderImage(style)
  ) : (
    <View style={style}>{renderImage(styles.fill)}</View>
  );
};

const styles = StyleSheet.create({
  contain: { objectFit: 'contain' },
  cover: { objectFit: 'cover' },
  fill: { height: '100%', width: '100%' },
  // The base style of react-native-web's `View`.
  image: {
    borderStyle: 'solid',
    borderWidth: 0,
    boxSizing: 'border-box',
    flexShrink: 0,
    minHeight: 0,
    minWidth: 0,
    position: 'relative',
  },
});
