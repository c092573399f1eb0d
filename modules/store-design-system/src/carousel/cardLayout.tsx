import type { PropsWithChildren } from 'react';
import { Dimensions, Platform, StyleSheet, View } from 'react-native';

const { height, width } = Dimensions.get('window');
const item = { height: 0.8 * width, width: 0.64 * width };

export const DeckToCarouselConstants = {
  /** In milliseconds. */
  durations: { mutateToCarousel: 300, pulseToCarouselMutationDelay: 500 },
  dimensions: {
    deck: { initialState: { leftMargin: (width - item.width) / 2 } },
    /** One card. */
    item,
    /** Scale of the whole deck at the start and at the end of the pulse. */
    pulse: { initialScale: 0.65, scale: 0.75 },
    screen: { height, width },
  },
  tilting: {
    /** For a deck of three cards. */
    initial: { left: '-6deg', middle: '-2deg', right: '2deg' },
    /** For the cards before, at and after `firstItem`. */
    final: { left: '-1deg', middle: '0deg', right: '1deg' },
  },
  tuning: {
    // On Android the elevation shadow shows through translucent views.
    inactiveSlideOpacity: Platform.select({ android: 1, default: 0.7 }),
    inactiveSlideScale: 0.9,
    pulseFriction: 3.5,
    spacingBetweenDeckCards: 16,
  },
} as const;

const { dimensions, tilting, tuning } = DeckToCarouselConstants;

interface CardPosition {
  /** Relative to the centre of the screen. */
  translateX: number;
  /** In degrees. */
  tilt: number;
}

/** Fanned out, with the last card on top. */
export const positionInDeck = (index: number, size: number): CardPosition => {
  const cardsAbove = size - 1 - index;
  const spacing = tuning.spacingBetweenDeckCards;
  return {
    tilt: size === 1 ? 0 : 2 - 4 * cardsAbove,
    translateX: ((size - 1) * spacing) / 2 - spacing * cardsAbove,
  };
};

/** Side by side, with the first item in the middle. */
export const positionInCarousel = (index: number, firstItem: number): CardPosition => {
  const { left, middle, right } = tilting.final;
  return {
    tilt: Number.parseFloat(index < firstItem ? left : index > firstItem ? right : middle),
    translateX: (index - firstItem) * dimensions.item.width,
  };
};

/** Leaves room for a card's shadow. */
export const CardBox = ({ children }: PropsWithChildren) => (
  <View style={styles.box}>{children}</View>
);

const styles = StyleSheet.create({
  box: { ...DeckToCarouselConstants.dimensions.item, marginBottom: 20, marginTop: 12 },
});
