import { DeckToCarouselConstants } from './DeckToCarouselConstants';

const { dimensions, tilting, tuning } = DeckToCarouselConstants;

export interface CardPlace {
  /** From the middle of the screen. */
  translateX: number;
  /** In degrees. */
  tilt: number;
}

/** Fanned out, with the last card on top. */
export const placeInDeck = (index: number, size: number): CardPlace => {
  const cardsAbove = size - 1 - index;
  const spacing = tuning.spacingBetweenDeckCards;
  return {
    tilt: size === 1 ? 0 : 2 - 4 * cardsAbove,
    translateX: ((size - 1) * spacing) / 2 - spacing * cardsAbove,
  };
};

/** Side by side, with the first item in the middle. */
export const placeInCarousel = (index: number, firstItem: number): CardPlace => {
  const { left, middle, right } = tilting.final;
  return {
    tilt: Number.parseFloat(index < firstItem ? left : index > firstItem ? right : middle),
    translateX: (index - firstItem) * dimensions.item.width,
  };
};
