/*
 * Draws a service image and chooses the size to request. If the model's own numbers fix the size,
 * `SizedImage` is rendered at once; otherwise `MeasuredImage` first lays out an empty box and
 * passes on what it measured. Both ways end in `SizedImage`, which builds the source and reports
 * the load to the surrounding context.
 */
import type { ZMLComponentModelOf, ZMLDimension } from 'lumtor-store-core';
import { memo, useRef } from 'react';
import { type ImageStyle, StyleSheet, View, type ViewStyle } from 'react-native';
import { Image, type ImageHandle, type ImageLoadEvent, imageSource } from '../../../image';
import {
  imagePlaceholderFromZML,
  imageResizeModeFromZML,
  imageStyleFromZML,
} from '../../../zmlMappers';
import { useCallbacksContext } from '../../context';
import { useLayoutSize } from '../useLayoutSize';

export interface DerivativeImageProps {
  model: ZMLComponentModelOf<'IMAGE'>;
}

interface SizedImageProps extends DerivativeImageProps {
  /** The size to ask the service for. */
  width?: ZMLDimension;
  height?: ZMLDimension;
  style: ImageStyle;
}

const SizedImage = ({ height, model, style, width }: SizedImageProps) => {
  // Read only when `animateImage` is called, so a call after unmounting finds null and does
  // nothing.
  const view = useRef<ImageHandle>(null);
  const onImageLoad = useCallbacksContext()?.onImageLoad;
  // Stays undefined when the context has no `onImageLoad`.
  const onLoad =
    onImageLoad &&
    ((event: ImageLoadEvent) =>
      onImageLoad({ ...event, animateImage: () => view.current?.playAnimation() }));

  return (
    <Image
      imageConfiguration={{
        resizeMode: imageResizeModeFromZML(model.resizeMode),
        source: imageSource({
          aspectRatio: model.aspectRatio,
          derivativeType: model.derivativeType,
          extension: model.extension,
          height: model.imageSizeOverride?.height ?? height,
          maxUpscalePercentage: model.maxUpscalePercentage,
          source: model.source ?? {},
          width: model.imageSizeOverride?.width ?? width,
        }),
      }}
      onLoad={onLoad}
      placeholderConfiguration={imagePlaceholderFromZML(model.placeholder)}
      ref={view}
      style={style}
    />
  );
};

/**
 * A share such as `100%` says nothing until the parent is laid out, and 0 counts as not given.
 */
const isLength = (dimension?: ZMLDimension) => typeof dimension === 'number' && dimension !== 0;

/** Two of the three tell the size before the layout does. */
const hasKnownSize = ({ aspectRatio, height, width }: DerivativeImageProps['model']) =>
  [isLength(width), isLength(height), !!aspectRatio].filter(Boolean).length >= 2;

/** Empty until the layout has told the size to ask for. */
const MeasuredImage = ({ model }: DerivativeImageProps) => {
  // A later layout with another size changes the request too.
  const [size, onLayout] = useLayoutSize();
  const { aspectRatio, height, width } = model;
  // The box takes the model's own measures, so it holds the image's place while still empty.
  const box: ViewStyle = { aspectRatio, height, overflow: 'hidden', width };
  return (
    <View onLayout={onLayout} style={box}>
      {size && (
        <SizedImage height={size.height} model={model} style={styles.filling} width={size.width} />
      )}
    </View>
  );
};

/** An image of the service, asked for in about the size at which it is drawn. */
export const DerivativeImage = memo(({ model }: DerivativeImageProps) => {
  // Width 120 with ratio 2 is enough. Width `100%` with ratio 1.5 leaves only the ratio, so that
  // image is measured. `imageSizeOverride` plays no part in this choice; it only replaces the size
  // in the request.
  if (!hasKnownSize(model)) return <MeasuredImage model={model} />;
  const { aspectRatio, height, width } = model;
  const style = imageStyleFromZML(height, width, aspectRatio);
  return <SizedImage height={height} model={model} style={style} width={width} />;
});

/**
 * The measured box already has the right size, so the image just fills it.
 */
const styles = StyleSheet.create({ filling: { height: '100%', width: '100%' } });
