/*
 * Draws one page of the gallery: an image centred in a box of the given size, inside a zoom view
 * or a plain press area. It holds no state of its own; presses and zoom changes go straight to the
 * callbacks.
 */
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { defaultPlaceholderConfiguration, Image, imageSource } from '../image';
import type { GalleryImage } from './GalleryImage';
import { PressArea } from './PressArea';
import { ZoomView } from './ZoomView';
import type { ZoomKeys } from './ZoomViewProps';

interface Props {
  image: GalleryImage;
  imageSize: number;
  width: number;
  height: number;
  isSelected: boolean;
  onPress?: () => void;
  onZoomChange: (isZoomed: boolean) => void;
  zoomEnabled: boolean;
  /**
   * Passed on only while the page is selected, so that pages given the same ref do not replace
   * each other's keys.
   */
  zoomKeys: Ref<ZoomKeys>;
}

export const MainImage = ({
  height,
  image: { imageId: id },
  imageSize,
  isSelected,
  onPress,
  onZoomChange,
  width,
  zoomEnabled,
  zoomKeys,
}: Props) => {
  // Without zoom the request matches the square that is drawn; with zoom the size is independent
  // of `imageSize`.
  const source = imageSource({
    source: { id },
    ...(zoomEnabled ? { predefinedSize: 'extra-large' } : { aspectRatio: 1, width: imageSize }),
  });
  const picture = (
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
        {picture}
      </ZoomView>
    </View>
  ) : (
    <PressArea accessible={false} onPress={onPress} style={box}>
      {picture}
    </PressArea>
  );
};

/**
 * Cuts an enlarged image off at the edge of its page, so it does not cover the neighbours.
 */
const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});
