/*
 * Shows the image gallery with four, eight, one and no images. A wrapper cuts the requested number
 * from a fixed product list and, for pressable examples, prints which image was pressed.
 */
import { Body2, ImageGallery, type ImageGalleryProps } from 'lumtor-store-design-system';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { State } from './State';

const products = [
  'tomatoes',
  'mozzarella',
  'olive-oil',
  'bread',
  'cheese',
  'oranges',
  'milk',
  'apples',
];

/**
 * `images` is left out because the wrapper builds it from `count`.
 */
interface Props extends Omit<ImageGalleryProps, 'images'> {
  name: string;
  count: number;
  isPressable?: boolean;
}

/**
 * `slice` caps `count` at the eight products, and 0 gives an empty list. The remaining props are
 * spread last, so `containerHeight={80}` replaces the default of 400. Without `isPressable` the
 * gallery gets no press handler and no result line appears.
 */
const Gallery = ({ count, isPressable, name, ...props }: Props) => {
  const [pressed, setPressed] = useState('');
  return (
    <State name={name}>
      <View style={styles.screen}>
        <ImageGallery
          activeThumbnailBackgroundColor="#dbe8bd"
          containerHeight={400}
          images={products.slice(0, count).map((imageId) => ({ imageId }))}
          inactiveThumbnailBackgroundColor="GREY1"
          onMainImagePress={
            isPressable ? ({ imageId }, index) => setPressed(`${imageId} ${index}`) : undefined
          }
          {...props}
        />
      </View>
      {isPressable && <Body2 testID={`${name}: pressed`}>{pressed}</Body2>}
    </State>
  );
};

export default () => (
  <>
    <Gallery count={4} isPressable name="ImageGallery" />
    <Gallery
      count={8}
      initialSelectedImageIndex={5}
      isPressable
      name="ImageGallery: zoom and many thumbnails"
      zoomEnabled
    />
    <Gallery containerHeight={200} count={1} name="ImageGallery: one image, small height" />
    <Gallery containerHeight={80} count={0} name="ImageGallery: empty" />
  </>
);

const styles = StyleSheet.create({ screen: { marginHorizontal: -16 } });
