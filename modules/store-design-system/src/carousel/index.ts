export {
  DeckToCarousel,
  type DeckToCarouselProps,
  type DeckToCarouselView,
} from './DeckToCarousel';
export { DeckToCarouselConstants } from './DeckToCarouselConstants';
