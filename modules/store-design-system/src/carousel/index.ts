export { DeckToCarouselConstants } from './cardLayout';
export {
  DeckToCarousel,
  type DeckToCarouselHandle,
} from './DeckToCarousel';
