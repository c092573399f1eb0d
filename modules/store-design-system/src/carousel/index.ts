export { DeckToCarouselConstants } from './cardLayout';
export {
  DeckToCarousel,
  type DeckToCarouselHandle,
  type DeckToCarouselProps,
} from './DeckToCarousel';
