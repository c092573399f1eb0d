import type { ZMLColor } from 'lumtor-store-core';
import { useState } from 'react';
import { Dimensions } from 'react-native';
import { Stack } from '../layout';
import { MAIN_IMAGE_SPACING, THUMBNAIL_LIST_HEIGHT } from './constants';
import type { GalleryImage } from './GalleryImage';
import { MainCarousel } from './MainCarousel';
import { ThumbnailList } from './ThumbnailList';

export interface ImageGalleryProps {
  images: GalleryImage[];
  /** Of the whole gallery. As wide as the window unless told otherwise, and as high as wide. */
  containerWidth?: number;
  containerHeight?: number;
  initialSelectedImageIndex?: number;
  /** Behind the thumbnail of the selected image. */
  activeThumbnailBackgroundColor?: ZMLColor;
  /** Behind the others. */
  inactiveThumbnailBackgroundColor?: ZMLColor;
  zoomEnabled?: boolean;
  onMainImagePress?: (image: GalleryImage, index: number) => void;
}

/** One large image at a time, and below it a row of small ones to choose from. */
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
  const [wantedIndex, setWantedIndex] = useState(initialSelectedImageIndex);
  // The list may have become shorter.
  const selectedIndex = Math.max(Math.min(wantedIndex, images.length - 1), 0);
  const hasThumbnails = images.length > 1;

  return (
    <Stack axis="VERTICAL" height={containerHeight} width={containerWidth}>
      <MainCarousel
        height={containerHeight - (hasThumbnails ? THUMBNAIL_LIST_HEIGHT : 0)}
        imageSize={containerWidth - 2 * MAIN_IMAGE_SPACING}
        images={images}
        onImagePress={onMainImagePress}
        onIndexChange={setWantedIndex}
        selectedIndex={selectedIndex}
        width={containerWidth}
        zoomEnabled={zoomEnabled}
      />
      {hasThumbnails && (
        <ThumbnailList
          activeColor={activeThumbnailBackgroundColor}
          images={images}
          inactiveColor={inactiveThumbnailBackgroundColor}
          onPress={setWantedIndex}
          selectedIndex={selectedIndex}
          width={containerWidth}
        />
      )}
    </Stack>
  );
};
