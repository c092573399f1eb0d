import type { ZMLComponentModelOf, ZMLDimension } from 'lumtor-store-core';
import { memo, useEffect, useRef } from 'react';
import { type ImageStyle, StyleSheet, View, type ViewStyle } from 'react-native';
import { Image, type ImageHandle, type ImageLoadEvent, imageSource } from '../../image';
import {
  imagePlaceholderFromZML,
  imageResizeModeFromZML,
  imageStyleFromZML,
} from '../../zmlMappers';
import { useCallbacksContext } from '../ZMLContext';
import { useLayoutSize } from './useLayoutSize';

interface LocalImageProps {
  model: ZMLComponentModelOf<'IMAGE'>;
  /** A base64-encoded GIF from the document's `images`. */
  localImageSource: string;
}

/** An image that is inlined in the document. */
export const LocalImage = memo(({ localImageSource, model }: LocalImageProps) => (
  <Image
    imageConfiguration={{
      resizeMode: imageResizeModeFromZML(model.resizeMode),
      source: { uri: `data:image/gif;base64,${localImageSource}` },
    }}
    placeholderConfiguration={imagePlaceholderFromZML(model.placeholder)}
    style={imageStyleFromZML(model.height, model.width, model.aspectRatio)}
  />
));

interface DerivativeImageProps {
  model: ZMLComponentModelOf<'IMAGE'>;
}

interface SizedImageProps extends DerivativeImageProps {
  /** The size to request. */
  width?: ZMLDimension;
  height?: ZMLDimension;
  style: ImageStyle;
}

const SizedImage = ({ height, model, style, width }: SizedImageProps) => {
  const source = imageSource({
    aspectRatio: model.aspectRatio,
    derivativeType: model.derivativeType,
    extension: model.extension,
    height: model.imageSizeOverride?.height ?? height,
    maxUpscalePercentage: model.maxUpscalePercentage,
    source: model.source ?? {},
    width: model.imageSizeOverride?.width ?? width,
  });

  const view = useRef<ImageHandle>(null);
  const onImageLoad = useCallbacksContext()?.onImageLoad;
  const reportLoad = (event: ImageLoadEvent) =>
    onImageLoad?.({ ...event, animateImage: () => view.current?.playAnimation() });
  const lastLoad = useRef<{ event: ImageLoadEvent; uri?: string }>(undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only for a new listener
  useEffect(() => {
    // A recycled tile's new product can have the same image, which then does not load again.
    const load = lastLoad.current;
    if (load && load.uri === source.uri) reportLoad(load.event);
  }, [onImageLoad]);

  return (
    <Image
      autoplay={!onImageLoad}
      imageConfiguration={{ resizeMode: imageResizeModeFromZML(model.resizeMode), source }}
      onLoad={(event) => {
        lastLoad.current = { event, uri: source.uri };
        reportLoad(event);
      }}
      placeholderConfiguration={imagePlaceholderFromZML(model.placeholder)}
      ref={view}
      style={style}
    />
  );
};

const isLength = (dimension?: ZMLDimension) => typeof dimension === 'number' && dimension !== 0;

/** Any two of width, height and aspect ratio give the size without waiting for layout. */
const hasKnownSize = ({ aspectRatio, height, width }: DerivativeImageProps['model']) =>
  [isLength(width), isLength(height), !!aspectRatio].filter(Boolean).length >= 2;

/** Renders the image after `onLayout` has given the size to request. */
const NondeterministicImageContainer = ({ model }: DerivativeImageProps) => {
  const [size, onLayout] = useLayoutSize();
  const { aspectRatio, height, width } = model;
  const box: ViewStyle = { aspectRatio, height, overflow: 'hidden', width };
  return (
    <View onLayout={onLayout} style={box}>
      {size && (
        <SizedImage height={size.height} model={model} style={styles.fill} width={size.width} />
      )}
    </View>
  );
};

/** A remote image, requested at about its rendered size. */
export const DerivativeImage = memo(({ model }: DerivativeImageProps) => {
  if (!hasKnownSize(model)) return <NondeterministicImageContainer model={model} />;
  const { aspectRatio, height, width } = model;
  const style = imageStyleFromZML(height, width, aspectRatio);
  return <SizedImage height={height} model={model} style={style} width={width} />;
});

const styles = StyleSheet.create({ fill: { height: '100%', width: '100%' } });
