import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useAccessibilitySettings } from '../accessibility';
import { Pager, type PagerHandle } from '../pager';
import { CardBox } from './CardBox';
import { placeInCarousel } from './cardPlaces';
import { Deck } from './Deck';
import { DeckToCarouselConstants } from './DeckToCarouselConstants';
import { PaginationDots } from './PaginationDots';
import { Slide } from './Slide';

/** What the reference of a `DeckToCarousel` reaches. */
export interface DeckToCarouselHandle {
  /** Of the slide at the centre. */
  readonly currentIndex: number;
  snapToItem: (index: number) => void;
  /** From the first slide to the last. */
  snapToPrev: () => void;
  /** From the last slide to the first. */
  snapToNext: () => void;
}

export interface DeckToCarouselProps {
  /** Fixed for the life of the view. */
  size: number;
  /** The index of the card that ends in the centre. */
  firstItem: number;
  /** Called for both as long as the deck is there; references are those of the carousel. */
  renderItem: (index: number, mode: 'CAROUSEL' | 'DECK') => ReactNode;
  /** Called whenever another slide has come to the centre. */
  onItemViewed?: (index: number) => void;
  onLayout?: () => void;
  ref?: Ref<DeckToCarouselHandle>;
}

const { item, screen } = DeckToCarouselConstants.dimensions;

/** A deck of cards that pulses once and fans out, to be swiped through from then on. */
export const DeckToCarousel = ({
  firstItem,
  onItemViewed,
  onLayout,
  ref,
  renderItem,
  size,
}: DeckToCarouselProps) => {
  const { isScreenReaderEnabled } = useAccessibilitySettings();
  // Whoever listens has nothing from the opening, and could not reach the cards until its end.
  const [hasOpened, setHasOpened] = useState(isScreenReaderEnabled);
  const [restingIndex, setRestingIndex] = useState(firstItem);
  const pager = useRef<PagerHandle>(null);
  const currentIndex = useRef(firstItem);
  const spread = useSharedValue(hasOpened ? 1 : 0);
  const offset = useSharedValue(firstItem * item.width);

  const view = (index: number) => {
    currentIndex.current = index;
    onItemViewed?.(index);
  };
  useAnimatedReaction(
    () => Math.min(Math.max(Math.round(offset.get() / item.width), 0), size - 1),
    (index, lastIndex) => {
      if (lastIndex !== null && index !== lastIndex) scheduleOnRN(view, index);
    },
  );

  useImperativeHandle(ref, () => {
    const snapToItem = (index: number) => pager.current?.scrollToPage(index);
    const step = (steps: number) =>
      snapToItem(((pager.current?.page ?? currentIndex.current) + steps + size) % size);
    return {
      get currentIndex() {
        return currentIndex.current;
      },
      snapToItem,
      snapToNext: () => step(1),
      snapToPrev: () => step(-1),
    };
  }, [size]);

  const carouselStyle = useAnimatedStyle(() => ({ opacity: spread.get() < 1 ? 0 : 1 }));
  return (
    <View style={styles.layers}>
      <Animated.View onLayout={() => onLayout?.()} style={carouselStyle}>
        <View style={styles.carousel}>
          <Pager
            initialPage={firstItem}
            offset={offset}
            onRest={setRestingIndex}
            pageWidth={item.width}
            ref={pager}
            width={screen.width}
          >
            {Array.from({ length: size }, (_, index) => (
              <Slide
                index={index}
                // biome-ignore lint/suspicious/noArrayIndexKey: the slides never change places
                key={index}
                offset={offset}
                tilt={placeInCarousel(index, firstItem).tilt}
              >
                <CardBox>{renderItem(index, 'CAROUSEL')}</CardBox>
              </Slide>
            ))}
          </Pager>
        </View>
        <PaginationDots activeIndex={restingIndex} count={size} />
      </Animated.View>
      {!hasOpened && (
        <Deck
          firstItem={firstItem}
          onEnd={() => setHasOpened(true)}
          renderCard={(index) => renderItem(index, 'DECK')}
          size={size}
          spread={spread}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  carousel: { paddingBottom: 12 },
  layers: { width: screen.width },
});
