/*
 * Draws one thumbnail as a tab, a square press area around an image. It knows neither its index
 * nor the colours of the two states: the owner passes a label, a handler and the background that
 * fit.
 */
import type { ZMLColor } from 'lumtor-store-core';
import { StyleSheet } from 'react-native';
import { ariaProps } from '../accessibility';
import { defaultPlaceholderConfiguration, Image, imageSource } from '../image';
import { ZMLColorFormatter } from '../zmlMappers';
import { THUMBNAIL_CONTAINER_SIZE, THUMBNAIL_IMAGE_PADDING } from './constants';
import type { GalleryImage } from './GalleryImage';
import { PressArea } from './PressArea';
import { tabFocus } from './tabKeys';

interface Props {
  image: GalleryImage;
  isSelected: boolean;
  backgroundColor?: ZMLColor;
  /** What a screen reader says of it. */
  label: string;
  onPress: () => void;
}

/**
 * Padding comes off both sides, so image and padding together fill the box exactly. The image is
 * requested at the same width at which it is drawn.
 */
const imageWidth = THUMBNAIL_CONTAINER_SIZE - 2 * THUMBNAIL_IMAGE_PADDING;

/**
 * The announced state and the focus props both derive from `isSelected`, so they cannot disagree.
 */
export const Thumbnail = ({ backgroundColor, image, isSelected, label, onPress }: Props) => (
  <PressArea
    {...ariaProps({
      accessibilityLabel: label,
      accessibilityRole: 'tab',
      accessibilityState: { selected: isSelected },
    })}
    {...tabFocus(isSelected)}
    onPress={onPress}
    style={[styles.box, { backgroundColor: ZMLColorFormatter(backgroundColor) }]}
  >
    <Image
      imageConfiguration={{
        resizeMode: 'contain',
        source: imageSource({ aspectRatio: 1, source: { id: image.imageId }, width: imageWidth }),
      }}
      placeholderConfiguration={defaultPlaceholderConfiguration}
      style={styles.image}
    />
  </PressArea>
);

/**
 * The fixed size keeps the neighbours in place while the image loads.
 */
const styles = StyleSheet.create({
  box: {
    borderRadius: 4,
    height: THUMBNAIL_CONTAINER_SIZE,
    overflow: 'hidden',
    padding: THUMBNAIL_IMAGE_PADDING,
    width: THUMBNAIL_CONTAINER_SIZE,
  },
  image: { height: imageWidth, width: imageWidth },
});
