import { type SyntheticEvent, useImperativeHandle } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native';
import { unstable_createElement as createElement } from 'react-native-web';
import { createSharedStyles } from '../theme';
import type { ImageProps } from './ImageProps';
import type { ImageConfiguration, ImageSource } from './imageConfigurations';
import { tintFilter } from './tintFilter';
import { useImageLoading } from './useImageLoading';

/** For the browser, the bundler hands out the package's pictures by their address too. */
const addressOf = (source?: ImageSource) => (typeof source === 'object' ? source.uri : undefined);

const placeholderStyles = createSharedStyles<object>();

const placeholderStyle = ({ source, resizeMode = 'cover' }: ImageConfiguration): object => {
  const address = addressOf(source);
  const key = `${resizeMode} ${address}`;
  return (
    placeholderStyles.get(key) ??
    placeholderStyles.add(key, {
      backgroundImage: `url(${JSON.stringify(address)})`,
      backgroundPosition: 'center',
      backgroundRepeat: 'no-repeat',
      backgroundSize: resizeMode,
    })
  );
};

const fixesBothSides = ({ aspectRatio, height, width }: ImageStyle) =>
  aspectRatio ? width || height : width && height;

/**
 * A plain element of the browser, since walls of tiles hold hundreds of pictures: the image views
 * of the libraries are several elements, and draw them all again when the picture has come.
 */
export const Image = (props: ImageProps) => {
  const { imageConfiguration, placeholderConfiguration: placeholder, ref } = props;
  const { onError, onLoad, source, style } = useImageLoading(props);
  // Browsers play animated pictures by themselves.
  useImperativeHandle(ref, () => ({ playAnimation: () => {} }), []);

  const address = addressOf(source);
  const look = StyleSheet.flatten(style) ?? {};
  const drawPicture = (pictureStyle: StyleProp<ImageStyle>) => {
    const elementStyle = [
      styles.picture,
      styles[imageConfiguration.resizeMode ?? 'cover'],
      placeholder && placeholderStyle(placeholder),
      pictureStyle,
      typeof look.tintColor === 'string' && { filter: tintFilter(look.tintColor) },
    ];
    // An image without a picture would show the browser's sign for it.
    if (!address) return createElement('div', { style: elementStyle });
    return createElement('img', {
      // A new element for a new source: in the old one the last picture would stay for a while.
      key: address,
      alt: '',
      draggable: false,
      loading: 'lazy',
      src: address,
      style: elementStyle,
      onError,
      onLoad: ({ currentTarget }: SyntheticEvent<HTMLImageElement>) => {
        // By hand, which spares drawing the view again.
        currentTarget.style.backgroundImage = 'none';
        const { naturalHeight: height, naturalWidth: width } = currentTarget;
        onLoad({ nativeEvent: { isAnimated: false, width, height } });
      },
    });
  };

  // A picture alone would take its natural size where it has to stretch.
  return fixesBothSides(look) ? (
    drawPicture(style)
  ) : (
    <View style={style}>{drawPicture(styles.filling)}</View>
  );
};

const styles = StyleSheet.create({
  contain: { objectFit: 'contain' },
  cover: { objectFit: 'cover' },
  filling: { height: '100%', width: '100%' },
  // What every view starts with.
  picture: {
    borderStyle: 'solid',
    borderWidth: 0,
    boxSizing: 'border-box',
    flexShrink: 0,
    minHeight: 0,
    minWidth: 0,
    position: 'relative',
  },
});
