/*
 * Renders one square of the key visual and slides between its two faces, one for a product in the
 * cart and one for a number or a disabled image. New content replaces only the face that it
 * belongs to, and the change of `isActive` then moves both faces together. The comparison given to
 * `memo` goes by value, because `KeyVisual` creates a new content object on each render.
 */
import {
  Color,
  colorWithOpacity,
  defaultPlaceholderConfiguration,
  Headline1,
  Image,
  imageSource,
} from 'lumtor-store-design-system';
import { memo, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { shallowEqual } from 'react-redux';
import { useToggleProgress } from '../animation';
import { KEY_VISUAL_IMAGE_SIZE, KEY_VISUAL_ITEM_SIZE } from './layout';

const SLIDE_DURATION = 200;

/**
 * The presence of `image` tells the two variants apart. A disabled image belongs to the inactive
 * face, just like a number.
 */
type BlockContent = { image: string; disabled: boolean } | { number: number };
/**
 * The order matters: `side` picks the face to replace by index, and `SlideToggle` reads the active
 * one from index 1.
 */
type Faces = [inactive: BlockContent, active: BlockContent];

interface SlideToggleProps {
  isActive: boolean;
  data: Faces;
  itemSize: number;
  renderItem: (face: BlockContent) => ReactNode;
}

/** The active face slides in from the top and pushes the inactive one out. */
const SlideToggle = ({ data, isActive, itemSize, renderItem }: SlideToggleProps) => {
  const progress = useToggleProgress(isActive, SLIDE_DURATION);
  // The faces stay exactly one `itemSize` apart. With a size of 44 and progress 0.25, the active
  // face is at -33 and the inactive one at 11; the container clips what lies outside.
  const activeStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: (progress.get() - 1) * itemSize }],
  }));
  const inactiveStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: progress.get() * itemSize }],
  }));

  return (
    <View
      style={[styles.toggle, { height: itemSize, width: itemSize }]}
      testID={isActive ? 'BundleCloud.ActiveProduct' : 'BundleCloud.InactiveProduct'}
    >
      <Animated.View style={[styles.face, activeStyle]}>{renderItem(data[1])}</Animated.View>
      <Animated.View style={[styles.face, inactiveStyle]}>{renderItem(data[0])}</Animated.View>
    </View>
  );
};

const ProductImage = ({ imageId }: { imageId: string }) => (
  <Image
    imageConfiguration={{
      resizeMode: 'contain',
      source: imageSource({
        source: { id: imageId },
        width: KEY_VISUAL_IMAGE_SIZE,
        height: KEY_VISUAL_IMAGE_SIZE,
      }),
    }}
    placeholderConfiguration={defaultPlaceholderConfiguration}
    style={styles.image}
  />
);

interface KeyVisualItemProps {
  content: BlockContent;
  /**
   * Only changes the test ID of a number; the look stays the same.
   */
  isLastItem: boolean;
}

export const KeyVisualItem = memo(
  ({ content, isLastItem }: KeyVisualItemProps) => {
    const isActive = 'image' in content && !content.disabled;
    // The other face keeps its last content, which is what slides out.
    const [faces, setFaces] = useState<Faces>([content, content]);
    const side = isActive ? 1 : 0;
    // Setting state during render makes React render again at once, before the outdated faces are
    // shown. The comparison ends the loop, as the replaced face then equals the content. When `{
    // number: 2 }` turns into an enabled image, only index 1 is replaced, and the 2 stays at index
    // 0 to slide out. `with` copies the array, so the previous state is not mutated.
    if (!shallowEqual(faces[side], content)) setFaces(faces.with(side, content) as Faces);

    const renderFace = (face: BlockContent) =>
      'image' in face ? (
        <ProductImage imageId={face.image} />
      ) : (
        <Headline1
          style={styles.number}
          testID={isLastItem ? 'BundleCloud.LastProduct' : 'BundleCloud.ProductNumber'}
        >
          {face.number}
        </Headline1>
      );

    return (
      <SlideToggle
        data={faces}
        isActive={isActive}
        itemSize={KEY_VISUAL_ITEM_SIZE}
        renderItem={renderFace}
      />
    );
  },
  (previous, next) =>
    previous.isLastItem === next.isLastItem && shallowEqual(previous.content, next.content),
);

const styles = StyleSheet.create({
  face: { alignItems: 'center', inset: 0, justifyContent: 'center', position: 'absolute' },
  image: { height: KEY_VISUAL_IMAGE_SIZE, width: KEY_VISUAL_IMAGE_SIZE },
  number: { color: colorWithOpacity(Color.Black, 0.3) },
  toggle: { overflow: 'hidden' },
});
