/*
 * Draws a wall of product tiles directly with React Native views, two to a row, from sample
 * products and promotions. The wall builds its tile elements once and keeps them in state, then
 * turns on the plus buttons after a delay. That switch travels through a context, past the tiles,
 * to the buttons that read it. Presses do nothing.
 */
import { type Product, products, promotions } from 'lumtor-service/samples';
import { SessionManager } from 'lumtor-store-core';
import {
  Color,
  createTextStylesForType,
  Icon,
  Image,
  TextType,
  ZMLColorFormatter,
} from 'lumtor-store-design-system';
import { createContext, useContext, useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

/**
 * False until the delay has passed. `PlusButton` is the sole reader, so a change re-renders the
 * buttons without their tiles.
 */
const ShowSteppers = createContext(false);
const noop = () => {};

/**
 * Splits the amount into euros and two digits: 129 shows 1 and 29, and 105 shows 1 and 05, where
 * the padding keeps the zero. The `old` variant also gets a slanted line across it.
 */
const Price = ({ cents, variant }: { cents: number; variant: keyof typeof priceStyles }) => (
  <View style={styles.row}>
    <Text style={priceStyles[variant].euros}>{Math.floor(cents / 100)}</Text>
    <View>
      <Text style={priceStyles[variant].cents}>{String(cents % 100).padStart(2, '0')}</Text>
      <Text style={priceStyles[variant].point}>{'.'}</Text>
    </View>
    {variant === 'old' && <View style={styles.strike} />}
  </View>
);

/**
 * Renders nothing while the context is false, and so mounts its views in one go when it turns
 * true.
 */
const PlusButton = () =>
  useContext(ShowSteppers) && (
    <Pressable
      aria-label="Eins mehr"
      onPress={noop}
      role="button"
      style={styles.plus}
      testID="ProductTile.IncrementQuantityButton"
    >
      <Icon iconKey="plus" style={styles.plusIcon} />
    </Pressable>
  );

const Tile = ({ baseUrl, product }: { baseUrl?: string; product: Product }) => {
  // Not every product has a promotion, and a promotion may lack an old price: the label needs just
  // the first, the pair of prices needs both.
  const promotion = promotions[product.id];
  const uri = `${baseUrl}/images/${product.id}/normal_240x240.png`;
  return (
    <Pressable onPress={noop} style={styles.tile}>
      <View style={styles.picture}>
        <Image
          imageConfiguration={{ resizeMode: 'contain', source: { uri } }}
          style={styles.image}
        />
        {promotion && (
          <Text style={[styles.label, { backgroundColor: ZMLColorFormatter(promotion.colour) }]}>
            {promotion.label.de}
          </Text>
        )}
        <PlusButton />
      </View>
      <View style={styles.description}>
        {promotion?.oldPrice ? (
          <View style={styles.prices}>
            <Price cents={product.price} variant="reduced" />
            <Price cents={promotion.oldPrice} variant="old" />
          </View>
        ) : (
          <Price cents={product.price} variant="regular" />
        )}
        <Text numberOfLines={2} style={styles.name}>
          {product.name.de}
        </Text>
        <Text style={styles.unit}>{product.unit.de}</Text>
      </View>
    </Pressable>
  );
};

/**
 * The baseline: the look of the document's tiles with as few views as it takes. It is not
 * connected to the cart, and has no unavailability overlay or label animation.
 */
export const HandWrittenWall = (props: { count: number; stepperDelay: number }) => {
  const { count, stepperDelay } = props;
  const [showSteppers, setShowSteppers] = useState(false);
  // A new delay cancels the pending timer and starts another, and unmounting cancels it too.
  // Nothing sets the flag back to false.
  useEffect(() => {
    const timer = setTimeout(() => setShowSteppers(true), stepperDelay);
    return () => clearTimeout(timer);
  }, [stepperDelay]);

  // Keeping the same elements lets React skip the tiles when `showSteppers` changes; building them
  // in the render would re-render each tile along with its button. It also means that `count` and
  // the base URL are read at the first render only, so the network session has to be set before
  // that.
  const [tiles] = useState(() => {
    const baseUrl = SessionManager.getInstance().getNetworkSession()?.baseUrl;
    // The modulo repeats the samples when the wall is longer than their list: with 30 products,
    // tile 31 shows product 1 again.
    return Array.from({ length: count }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the wall never changes
      <Tile baseUrl={baseUrl} key={index} product={products[index % products.length] as Product} />
    ));
  });
  return (
    <ShowSteppers value={showSteppers}>
      <View style={styles.wall}>{tiles}</View>
    </ShowSteppers>
  );
};

/**
 * The cents are set at 0.65 of the size of the euros: 13 beside 20, and 9.1 beside 14. The point
 * is taken out of the flow, so it adds no width.
 */
const createPriceStyles = (color: string, fontSize: number) => {
  const euros = { ...createTextStylesForType(TextType.Header3), color, fontSize };
  return StyleSheet.create({
    cents: { ...euros, fontSize: fontSize * 0.65, marginTop: 1 },
    euros,
    point: { ...euros, bottom: 0, left: 0, position: 'absolute' },
  });
};

/**
 * The keys are the variants that `Price` accepts, so a new entry here extends its prop type.
 */
const priceStyles = {
  old: createPriceStyles(Color.Grey3, 14),
  reduced: createPriceStyles(Color.Red1, 20),
  regular: createPriceStyles(Color.Grey5, 20),
};

const caption = createTextStylesForType(TextType.Caption1);

/**
 * On a wall 375 wide, the padding leaves 359, so a tile is 179.5 and its square picture 163.5. The
 * fixed height of the description keeps tiles equally tall whether a name takes one line or two.
 */
const styles = StyleSheet.create({
  description: { gap: 2, height: 98, paddingTop: 8 },
  image: { height: 112, width: 112 },
  label: {
    ...caption,
    borderRadius: 6,
    color: Color.White,
    left: 8,
    paddingHorizontal: 6,
    paddingVertical: 3,
    position: 'absolute',
    top: 8,
  },
  name: createTextStylesForType(TextType.Subtitle2),
  picture: {
    alignItems: 'center',
    aspectRatio: 1,
    backgroundColor: Color.Grey1,
    borderRadius: 12,
    justifyContent: 'center',
  },
  plus: {
    backgroundColor: Color.White,
    borderRadius: 8,
    bottom: 8,
    padding: 9,
    position: 'absolute',
    right: 8,
  },
  plusIcon: { height: 18, tintColor: '#4B8505', width: 18 },
  prices: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  row: { flexDirection: 'row' },
  strike: {
    alignSelf: 'center',
    backgroundColor: Color.Grey2,
    borderRadius: 2,
    height: 2,
    opacity: 0.5,
    position: 'absolute',
    transform: [{ rotate: '-35deg' }, { translateX: -2 }],
    width: '115%',
  },
  tile: { paddingBottom: 8, paddingHorizontal: 8, width: '50%' },
  unit: { ...caption, color: Color.Grey3 },
  wall: {
    alignItems: 'flex-start',
    flexDirection: 'row',
    flexWrap: 'wrap',
    padding: 8,
    width: '100%',
  },
});
