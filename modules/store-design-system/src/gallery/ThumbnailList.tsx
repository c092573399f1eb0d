/*
 * Draws a horizontal strip of thumbnails as a tab list. The parent owns the selected index: a
 * press only reports an index, and when it comes back as a prop the colours change and an effect
 * scrolls the strip. The scroll offset is computed and not measured, so it relies on thumbnails of
 * equal width with equal gaps.
 */
import type { ZMLColor } from 'lumtor-store-core';
import { type ComponentRef, useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { ariaProps } from '../accessibility';
import { defaultPlaceholderConfiguration, Image, imageSource } from '../image';
import { ZMLColorFormatter } from '../zmlMappers';
import {
  THUMBNAIL_CONTAINER_SIZE,
  THUMBNAIL_IMAGE_PADDING,
  THUMBNAIL_LIST_HEIGHT,
  THUMBNAIL_SPACING,
} from './constants';
import { type GalleryImage, imagePosition } from './GalleryImage';
import { PressArea, tabListProps, tabProps } from './galleryControls';

interface ThumbnailProps {
  image: GalleryImage;
  isSelected: boolean;
  backgroundColor?: ZMLColor;
  /** The accessibility label. */
  label: string;
  onPress: () => void;
}

/**
 * Serves as both the requested and the drawn width, so the two stay equal.
 */
const imageWidth = THUMBNAIL_CONTAINER_SIZE - 2 * THUMBNAIL_IMAGE_PADDING;

const Thumbnail = ({ backgroundColor, image, isSelected, label, onPress }: ThumbnailProps) => (
  <PressArea
    {...ariaProps({
      accessibilityLabel: label,
      accessibilityRole: 'tab',
      accessibilityState: { selected: isSelected },
    })}
    {...tabProps(isSelected)}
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

interface Props {
  images: GalleryImage[];
  /**
   * Compared with each position, not with an image's id, so of two equal images just one is
   * marked.
   */
  selectedIndex: number;
  onPress: (index: number) => void;
  activeColor?: ZMLColor;
  inactiveColor?: ZMLColor;
  width: number;
}

/**
 * Distance between the left edges of neighbours. It must match the box width plus the row's `gap`,
 * or the scroll offset drifts further with each index.
 */
const step = THUMBNAIL_CONTAINER_SIZE + THUMBNAIL_SPACING;

export const ThumbnailList = ({
  activeColor,
  images,
  inactiveColor,
  onPress,
  selectedIndex,
  width,
}: Props) => {
  const scrollView = useRef<ComponentRef<typeof ScrollView>>(null);
  // If thumbnails were 60 wide with a step of 70 in a strip of 360, index 5 would give 350 - 150 =
  // 200. Index 1 would give -80, which becomes 0, the start of the strip.
  useEffect(() => {
    // Centre the selected thumbnail so that its neighbours are visible.
    const x = Math.max(selectedIndex * step - (width - THUMBNAIL_CONTAINER_SIZE) / 2, 0);
    scrollView.current?.scrollTo({ animated: true, x, y: 0 });
  }, [selectedIndex, width]);

  return (
    <ScrollView
      {...ariaProps({ accessibilityRole: 'tablist' })}
      {...tabListProps(selectedIndex, onPress)}
      contentContainerStyle={styles.row}
      horizontal
      ref={scrollView}
      showsHorizontalScrollIndicator={false}
      style={styles.list}
    >
      {images.map((image, index) => {
        // Positions count from 1: the first of four images is labelled "Bild 1 von 4" in German.
        const { name, position } = imagePosition(index, images.length);
        const isSelected = index === selectedIndex;
        return (
          <Thumbnail
            backgroundColor={isSelected ? activeColor : inactiveColor}
            image={image}
            isSelected={isSelected}
            // biome-ignore lint/suspicious/noArrayIndexKey: the same image may occur twice
            key={index}
            label={`${name} ${position}`}
            onPress={() => onPress(index)}
          />
        );
      })}
    </ScrollView>
  );
};

/**
 * `flexGrow` in `row` stretches a short row to the width of the strip, so that `justifyContent`
 * can centre it. A longer row starts at the left edge, as the scroll offset assumes.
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
  list: { flexGrow: 0, height: THUMBNAIL_LIST_HEIGHT, width: '100%' },
  row: {
    alignItems: 'center',
    flexGrow: 1,
    gap: THUMBNAIL_SPACING,
    justifyContent: 'center',
    paddingVertical: THUMBNAIL_SPACING,
  },
});
