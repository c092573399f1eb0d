import { Dimensions, Platform } from 'react-native';

const { height, width } = Dimensions.get('window');
const item = { height: 0.8 * width, width: 0.64 * width };

export const DeckToCarouselConstants = {
  /** In milliseconds. */
  durations: { mutateToCarousel: 300, pulseToCarouselMutationDelay: 500 },
  dimensions: {
    deck: { initialState: { leftMargin: (width - item.width) / 2 } },
    /** One card. */
    item,
    /** Of the whole deck: as it appears, and where its pulse ends. */
    pulse: { initialScale: 0.65, scale: 0.75 },
    screen: { height, width },
  },
  tilting: {
    /** Of a deck of three cards. */
    initial: { left: '-6deg', middle: '-2deg', right: '2deg' },
    /** Before the first item, of it, and after it. */
    final: { left: '-1deg', middle: '0deg', right: '1deg' },
  },
  tuning: {
    // Android would show the shadows through pale cards.
    inactiveSlideOpacity: Platform.select({ android: 1, default: 0.7 }),
    inactiveSlideScale: 0.9,
    pulseFriction: 3.5,
    spacingBetweenDeckCards: 16,
  },
} as const;
