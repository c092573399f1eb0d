/*
 * Shows the products of a promotion as a horizontal row of squares joined by plus signs, and
 * scrolls the target block towards the middle. Offsets are calculated from the layout constants
 * instead of being measured, so the constants, the separator's style and `getItemLayout` must
 * agree. A block with an image ID shows the product, another one shows its position, counted from
 * 1. The row is decoration for screen readers and hidden from them.
 */
import { ariaProps, Color, colorWithOpacity, Icon } from 'lumtor-store-design-system';
import { useCallback, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { FlatList } from 'react-native-gesture-handler';
import type { PromoProductBlock } from '../productBlocks';
import { KeyVisualItem } from './KeyVisualItem';
import {
  CLOUD_WIDTH,
  KEY_VISUAL_ITEM_PLUS_ICON_SIZE,
  KEY_VISUAL_ITEM_SIZE,
  SPACING_BETWEEN_KEY_VISUAL_ELEMENTS,
} from './layout';

/**
 * Distance between the left edges of two neighbouring blocks: 44 + 2 * 8 + 10 = 70. The plus
 * sign's width and margins must add up to the remaining 26.
 */
const STRIDE =
  KEY_VISUAL_ITEM_SIZE + 2 * SPACING_BETWEEN_KEY_VISUAL_ELEMENTS + KEY_VISUAL_ITEM_PLUS_ICON_SIZE;

/**
 * Lets the list place blocks without measuring them: index 2 starts at 140. The separator counts
 * in the offset but not in the length.
 */
const getItemLayout = (_: unknown, index: number) => ({
  index,
  length: KEY_VISUAL_ITEM_SIZE,
  offset: STRIDE * index,
});

// By position, so that a block animates from its old content to its new one.
const keyExtractor = (_: unknown, index: number) => String(index);

const Plus = () => <Icon iconKey="plus" style={styles.plus} />;

/** One block per product that the promotion needs, scrolled to the latest one in the cart. */
export const KeyVisual = ({ productBlocks }: { productBlocks: PromoProductBlock[] }) => {
  const list = useRef<FlatList<PromoProductBlock>>(null);
  const lastIndex = productBlocks.length - 1;
  // Rankings of 1, 2 and 0 give index 1. If no block is in the cart, the last block becomes the
  // target.
  const lastInCart = productBlocks.findLastIndex(({ rankingOrder }) => rankingOrder > 0);
  const target = lastInCart >= 0 ? lastInCart : lastIndex;

  const scrollToTarget = useCallback(() => {
    // Centres the target within `CLOUD_WIDTH`. At a width of 300, index 3 gives 210 - 128 = 82,
    // while index 1 gives 70 - 128, which is raised to 0. An empty row has the target -1 and ends
    // at 0 too.
    const offset = Math.max(STRIDE * target - (CLOUD_WIDTH - KEY_VISUAL_ITEM_SIZE) / 2, 0);
    list.current?.scrollToOffset({ animated: true, offset });
  }, [target]);
  // Needed for a new target in a row that keeps its size, where `onContentSizeChange` does not
  // fire.
  useEffect(scrollToTarget, [scrollToTarget]);

  return (
    <FlatList
      {...ariaProps({ accessibilityElementsHidden: true })}
      contentContainerStyle={styles.content}
      data={productBlocks}
      getItemLayout={getItemLayout}
      horizontal
      ItemSeparatorComponent={Plus}
      keyExtractor={keyExtractor}
      // At mount the list has no content to scroll yet.
      onContentSizeChange={scrollToTarget}
      ref={list}
      renderItem={({ index, item: { productBlockImage: image } }) => (
        <View style={styles.block}>
          <KeyVisualItem
            content={
              image?.imageId
                ? { image: image.imageId, disabled: image.disabled }
                : { number: index + 1 }
            }
            isLastItem={index === lastIndex}
          />
          {image?.disabled && <View style={styles.greyedOverlay} />}
        </View>
      )}
      showsHorizontalScrollIndicator={false}
    />
  );
};

const styles = StyleSheet.create({
  block: {
    alignItems: 'center',
    backgroundColor: Color.Grey1,
    borderRadius: 8,
    height: KEY_VISUAL_ITEM_SIZE,
    justifyContent: 'center',
    overflow: 'hidden',
    width: KEY_VISUAL_ITEM_SIZE,
  },
  content: { flexGrow: 1, justifyContent: 'center', paddingTop: 10 },
  greyedOverlay: {
    backgroundColor: colorWithOpacity(Color.Grey1, 0.7),
    inset: 0,
    position: 'absolute',
  },
  plus: {
    alignSelf: 'center',
    height: KEY_VISUAL_ITEM_PLUS_ICON_SIZE,
    marginHorizontal: SPACING_BETWEEN_KEY_VISUAL_ELEMENTS,
    tintColor: Color.Grey2,
    width: KEY_VISUAL_ITEM_PLUS_ICON_SIZE,
  },
});
