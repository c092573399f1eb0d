import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { ariaProps } from '../accessibility';
import { Pager, type PagerHandle } from '../pager';
import { carouselControls } from './carouselControls';
import type { GalleryImage } from './GalleryImage';
import { imagePosition } from './imagePosition';
import { MainImage } from './MainImage';
import type { ZoomKeys } from './ZoomViewProps';

interface Props {
  images: GalleryImage[];
  width: number;
  height: number;
  imageSize: number;
  selectedIndex: number;
  onIndexChange: (index: number) => void;
  onImagePress?: (image: GalleryImage, index: number) => void;
  zoomEnabled: boolean;
}

export const MainCarousel = ({
  height,
  imageSize,
  images,
  onImagePress,
  onIndexChange,
  selectedIndex,
  width,
  zoomEnabled,
}: Props) => {
  const pager = useRef<PagerHandle>(null);
  const zoomKeys = useRef<ZoomKeys>(null);
  const [zoomedIndex, setZoomedIndex] = useState<number>();

  const count = images.length;
  useEffect(() => {
    if (count > 0) pager.current?.scrollToPage(selectedIndex);
  }, [count, selectedIndex]);

  const pressOf = (index: number) => {
    const image = images[index];
    return image && onImagePress && (() => onImagePress(image, index));
  };
  const onStep = (step: number) => {
    if (images[selectedIndex + step]) onIndexChange(selectedIndex + step);
  };

  const { name, position } = imagePosition(selectedIndex, count);
  const onPress = pressOf(selectedIndex);
  const speech = ariaProps({
    accessibilityLabel: name,
    ...(count > 1
      ? {
          accessibilityRole: 'adjustable',
          accessibilityValue: { max: count, min: 1, now: selectedIndex + 1, text: position },
        }
      : { accessibilityRole: onPress ? 'link' : 'image' }),
  });

  return (
    <View
      // Its pages are one thing to a screen reader, which turns them like a knob.
      {...(count > 0 && {
        ...speech,
        ...carouselControls({ onPress, onStep: count > 1 ? onStep : undefined, zoomKeys }),
      })}
      style={{ height, width }}
    >
      <Pager
        initialPage={selectedIndex}
        onRest={onIndexChange}
        ref={pager}
        scrollEnabled={zoomedIndex !== selectedIndex}
        width={width}
      >
        {images.map((image, index) => (
          <MainImage
            height={height}
            image={image}
            imageSize={Math.min(imageSize, height)}
            isSelected={index === selectedIndex}
            // biome-ignore lint/suspicious/noArrayIndexKey: an image may be there twice
            key={index}
            onPress={pressOf(index)}
            onZoomChange={(isZoomed) =>
              setZoomedIndex((last) => (isZoomed ? index : last === index ? undefined : last))
            }
            width={width}
            zoomEnabled={zoomEnabled}
            zoomKeys={zoomKeys}
          />
        ))}
      </Pager>
    </View>
  );
};
