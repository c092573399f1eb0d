import type { ZMLColor } from 'lumtor-store-core';
import { type ComponentRef, useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { ariaProps } from '../accessibility';
import { THUMBNAIL_CONTAINER_SIZE, THUMBNAIL_LIST_HEIGHT, THUMBNAIL_SPACING } from './constants';
import type { GalleryImage } from './GalleryImage';
import { imagePosition } from './imagePosition';
import { Thumbnail } from './Thumbnail';
import { tabKeys } from './tabKeys';

interface Props {
  images: GalleryImage[];
  selectedIndex: number;
  onPress: (index: number) => void;
  activeColor?: ZMLColor;
  inactiveColor?: ZMLColor;
  width: number;
}

const step = THUMBNAIL_CONTAINER_SIZE + THUMBNAIL_SPACING;

export const ThumbnailList = ({
  activeColor,
  images,
  inactiveColor,
  onPress,
  selectedIndex,
  width,
}: Props) => {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  useEffect(() => {
    // Into the middle, so that its neighbours show too; the ends stay where they are.
    const x = Math.max(selectedIndex * step - (width - THUMBNAIL_CONTAINER_SIZE) / 2, 0);
    scroller.current?.scrollTo({ animated: true, x, y: 0 });
  }, [selectedIndex, width]);

  return (
    <ScrollView
      {...ariaProps({ accessibilityRole: 'tablist' })}
      {...tabKeys(selectedIndex, onPress)}
      contentContainerStyle={styles.row}
      horizontal
      ref={scroller}
      showsHorizontalScrollIndicator={false}
      style={styles.list}
    >
      {images.map((image, index) => {
        const { name, position } = imagePosition(index, images.length);
        const isSelected = index === selectedIndex;
        return (
          <Thumbnail
            backgroundColor={isSelected ? activeColor : inactiveColor}
            image={image}
            isSelected={isSelected}
            // biome-ignore lint/suspicious/noArrayIndexKey: an image may be there twice
            key={index}
            label={`${name} ${position}`}
            onPress={() => onPress(index)}
          />
        );
      })}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  list: { flexGrow: 0, height: THUMBNAIL_LIST_HEIGHT, width: '100%' },
  row: {
    alignItems: 'center',
    flexGrow: 1,
    gap: THUMBNAIL_SPACING,
    justifyContent: 'center',
    paddingVertical: THUMBNAIL_SPACING,
  },
});
