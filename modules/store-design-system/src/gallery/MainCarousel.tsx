/*
 * Shows the gallery's images as pages, optionally zoomable, and presents them to screen readers as
 * one element. The parent owns the selected index: swipes and steps only report a new one through
 * `onIndexChange`, and an effect scrolls the pager when it comes back as a prop. Zoom state
 * travels from a page up to the carousel, which stops paging while the selected page is zoomed.
 */
import { type Ref, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ariaProps, useScreenReaderHiddenProps } from '../accessibility';
import { defaultPlaceholderConfiguration, Image, imageSource } from '../image';
import { Pager, type PagerHandle } from '../pager';
import { type GalleryImage, imagePosition } from './GalleryImage';
import { carouselControls, PressArea, pagesProps } from './galleryControls';
import { type ZoomKeys, ZoomView } from './ZoomView';

interface MainImageProps {
  image: GalleryImage;
  imageSize: number;
  width: number;
  height: number;
  isSelected: boolean;
  onPress?: () => void;
  onZoomChange: (isZoomed: boolean) => void;
  zoomEnabled: boolean;
  /**
   * The pages share this ref and the selected one alone attaches to it, or they would overwrite
   * each other's keys.
   */
  zoomKeys: Ref<ZoomKeys>;
}

const MainImage = ({
  height,
  image: { imageId: id },
  imageSize,
  isSelected,
  onPress,
  onZoomChange,
  width,
  zoomEnabled,
  zoomKeys,
}: MainImageProps) => {
  // A zoomable image is requested in a large predefined size, since one fetched at `imageSize`
  // would blur when scaled up.
  const source = imageSource({
    source: { id },
    ...(zoomEnabled ? { predefinedSize: 'extra-large' } : { aspectRatio: 1, width: imageSize }),
  });
  const imageElement = (
    <Image
      imageConfiguration={{ resizeMode: 'contain', source }}
      placeholderConfiguration={defaultPlaceholderConfiguration}
      style={{ height: imageSize, width: imageSize }}
    />
  );
  const box = [styles.box, { height, width }];
  return zoomEnabled ? (
    <View style={box}>
      <ZoomView
        contentSize={imageSize}
        isShown={isSelected}
        keysRef={isSelected ? zoomKeys : undefined}
        onPress={onPress}
        onZoomChange={onZoomChange}
      >
        {imageElement}
      </ZoomView>
    </View>
  ) : (
    <PressArea accessible={false} focusable={false} onPress={onPress} style={box}>
      {imageElement}
    </PressArea>
  );
};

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
  // Index of the zoomed page. A page clears it only if its own index is still recorded: if page 3
  // has zoomed in before page 2 reports its end, 3 stays.
  const [zoomedIndex, setZoomedIndex] = useState<number>();

  const count = images.length;
  // `count` is a dependency so that images arriving later are scrolled to even if the index is the
  // same. Without images there is no page to go to.
  useEffect(() => {
    if (count > 0) pager.current?.scrollToPage(selectedIndex);
  }, [count, selectedIndex]);

  // Gives undefined if the index has no image or the caller passed no handler; a lone image is
  // then announced as an image and not as a link.
  const getPressHandler = (index: number) => {
    const image = images[index];
    return image && onImagePress && (() => onImagePress(image, index));
  };
  const onStep = (step: number) => {
    // At the ends there is no neighbour: a step of -1 from index 0 finds `images[-1]` undefined
    // and does nothing.
    if (images[selectedIndex + step]) onIndexChange(selectedIndex + step);
  };

  const { name, position } = imagePosition(selectedIndex, count);
  const onPress = getPressHandler(selectedIndex);
  // Values count from 1, so index 1 of 4 gives a `now` of 2. A single image has nothing to adjust
  // and gets another role.
  const a11yProps = ariaProps({
    accessibilityLabel: name,
    ...(count > 1
      ? {
          accessibilityRole: 'adjustable',
          accessibilityValue: { max: count, min: 1, now: selectedIndex + 1, text: position },
        }
      : { accessibilityRole: onPress ? 'link' : 'image' }),
  });

  // The hook called inside this JSX runs on each render. Moving it behind a condition would break
  // React's order of hooks.
  return (
    <View
      // Screen readers see the whole carousel as one adjustable element.
      {...(count > 0 && {
        ...a11yProps,
        ...carouselControls({ onPress, onStep: count > 1 ? onStep : undefined, zoomKeys }),
      })}
      style={{ height, width }}
    >
      <View {...pagesProps} {...useScreenReaderHiddenProps()}>
        <Pager
          initialPage={selectedIndex}
          onSettle={onIndexChange}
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
              // biome-ignore lint/suspicious/noArrayIndexKey: the same image may occur twice
              key={index}
              onPress={getPressHandler(index)}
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
    </View>
  );
};

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});
