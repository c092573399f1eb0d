/*
 * Combines a paged carousel with a strip of thumbnails and owns the selected index for both.
 * Either child reports a new index through `setRequestedIndex`, and the clamped result flows back
 * to both, so a press on a thumbnail turns the page and a swipe moves the highlight. With fewer
 * than two images the strip is left out and the carousel gets its height.
 */
import type { ZMLColor } from 'lumtor-store-core';
import { useState } from 'react';
import { Dimensions } from 'react-native';
import { Stack } from '../layout';
import { usePreservedState } from '../preservedState';
import { MAIN_IMAGE_SPACING, THUMBNAIL_LIST_HEIGHT } from './constants';
import type { GalleryImage } from './GalleryImage';
import { MainCarousel } from './MainCarousel';
import { ThumbnailList } from './ThumbnailList';

export interface ImageGalleryProps {
  images: GalleryImage[];
  /** Size of the whole gallery. Defaults to a square as wide as the window. */
  containerWidth?: number;
  /**
   * Follows `containerWidth` if unset, so passing a width of 300 alone gives a square of 300.
   */
  containerHeight?: number;
  initialSelectedImageIndex?: number;
  activeThumbnailBackgroundColor?: ZMLColor;
  inactiveThumbnailBackgroundColor?: ZMLColor;
  zoomEnabled?: boolean;
  onMainImagePress?: (image: GalleryImage, index: number) => void;
}

/** A paged image carousel with a row of thumbnails below it. */
export const ImageGallery = ({
  activeThumbnailBackgroundColor,
  containerWidth = Dimensions.get('window').width,
  containerHeight = containerWidth,
  images,
  inactiveThumbnailBackgroundColor,
  initialSelectedImageIndex = 0,
  onMainImagePress,
  zoomEnabled = false,
}: ImageGalleryProps) => {
  // Frozen at the first render: a later change of the prop does not move the gallery.
  const [initialIndex] = useState(initialSelectedImageIndex);
  // Holds the request as it was made; undefined means that the initial index applies. A request of
  // 5 with three images selects 2, and with no images `Math.min` gives -1, which ends as 0.
  const [requestedIndex = initialIndex, setRequestedIndex] = usePreservedState<number | undefined>(
    undefined,
  );
  // Clamped, since `images` may have shrunk.
  const selectedIndex = Math.max(Math.min(requestedIndex, images.length - 1), 0);
  const hasThumbnails = images.length > 1;

  return (
    <Stack axis="VERTICAL" height={containerHeight} width={containerWidth}>
      <MainCarousel
        height={containerHeight - (hasThumbnails ? THUMBNAIL_LIST_HEIGHT : 0)}
        imageSize={containerWidth - 2 * MAIN_IMAGE_SPACING}
        images={images}
        onImagePress={onMainImagePress}
        onIndexChange={setRequestedIndex}
        selectedIndex={selectedIndex}
        width={containerWidth}
        zoomEnabled={zoomEnabled}
      />
      {hasThumbnails && (
        <ThumbnailList
          activeColor={activeThumbnailBackgroundColor}
          images={images}
          inactiveColor={inactiveThumbnailBackgroundColor}
          onPress={setRequestedIndex}
          selectedIndex={selectedIndex}
          width={containerWidth}
        />
      )}
    </Stack>
  );
};
