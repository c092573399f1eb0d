export {
  DeckToCarousel,
  type DeckToCarouselHandle,
  type DeckToCarouselProps,
} from './DeckToCarousel';
export { DeckToCarouselConstants } from './DeckToCarouselConstants';
