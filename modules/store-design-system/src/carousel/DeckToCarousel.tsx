import {
  type PropsWithChildren,
  type ReactNode,
  type Ref,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { inertProps, useAccessibilitySettings } from '../accessibility';
import { Pager, type PagerHandle } from '../pager';
import { Color } from '../theme';
import { CardBox, DeckToCarouselConstants, positionInCarousel } from './cardLayout';
import { Deck } from './Deck';

interface SlideProps extends PropsWithChildren {
  index: number;
  /** The carousel's scroll offset. */
  offset: SharedValue<number>;
  /** Rotation in degrees while off-centre. */
  tilt: number;
}

const { dimensions, tuning } = DeckToCarouselConstants;
const { item, screen } = dimensions;

/** Scales up and straightens as it approaches the centre. */
const Slide = ({ children, index, offset, tilt }: SlideProps) => {
  const style = useAnimatedStyle(() => {
    const distance = Math.min(Math.abs(offset.get() / dimensions.item.width - index), 1);
    return {
      opacity: 1 - distance * (1 - tuning.inactiveSlideOpacity),
      transform: [
        { rotate: `${distance * tilt}deg` },
        { scale: 1 - distance * (1 - tuning.inactiveSlideScale) },
      ],
    };
  });
  return <Animated.View style={style}>{children}</Animated.View>;
};

interface PaginationDotsProps {
  count: number;
  activeIndex: number;
}

const PaginationDots = ({ activeIndex, count }: PaginationDotsProps) => (
  <View style={styles.dots}>
    {Array.from({ length: count }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: dots have no identity
      <View key={index} style={[styles.dot, index === activeIndex && styles.activeDot]} />
    ))}
  </View>
);

export interface DeckToCarouselHandle {
  /** Index of the centred slide. */
  readonly currentIndex: number;
  snapToItem: (index: number) => void;
  /** Wraps around from the first slide to the last. */
  snapToPrev: () => void;
  /** Wraps around from the last slide to the first. */
  snapToNext: () => void;
}

interface DeckToCarouselProps {
  /** The number of cards. Must not change while mounted. */
  size: number;
  /** Index of the card that is centred initially. */
  firstItem: number;
  /** Called in both modes during the intro. Attach refs only in "CAROUSEL" mode. */
  renderItem: (index: number, mode: 'CAROUSEL' | 'DECK') => ReactNode;
  /** Called when the centred slide changes. */
  onItemViewed?: (index: number) => void;
  onLayout?: () => void;
  ref?: Ref<DeckToCarouselHandle>;
}

/** A deck of cards that pulses once and then fans out into a swipeable carousel. */
export const DeckToCarousel = ({
  firstItem,
  onItemViewed,
  onLayout,
  ref,
  renderItem,
  size,
}: DeckToCarouselProps) => {
  const { isScreenReaderEnabled } = useAccessibilitySettings();
  // Skip the intro for screen reader users: the cards are not accessible until it ends.
  const [hasOpened, setHasOpened] = useState(isScreenReaderEnabled);
  const [settledIndex, setSettledIndex] = useState(firstItem);
  const pager = useRef<PagerHandle>(null);
  const currentIndex = useRef(firstItem);
  const spread = useSharedValue(hasOpened ? 1 : 0);
  const offset = useSharedValue(firstItem * item.width);

  const handleIndexChange = (index: number) => {
    currentIndex.current = index;
    onItemViewed?.(index);
  };
  useAnimatedReaction(
    () => Math.min(Math.max(Math.round(offset.get() / item.width), 0), size - 1),
    (index, lastIndex) => {
      if (lastIndex !== null && index !== lastIndex) scheduleOnRN(handleIndexChange, index);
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
      <Animated.View
        {...inertProps(!hasOpened)}
        onLayout={() => onLayout?.()}
        style={carouselStyle}
      >
        <View style={styles.carousel}>
          <Pager
            initialPage={firstItem}
            offset={offset}
            onSettle={setSettledIndex}
            pageWidth={item.width}
            ref={pager}
            width={screen.width}
          >
            {Array.from({ length: size }, (_, index) => (
              <Slide
                index={index}
                // biome-ignore lint/suspicious/noArrayIndexKey: slides are never reordered
                key={index}
                offset={offset}
                tilt={positionInCarousel(index, firstItem).tilt}
              >
                <CardBox>{renderItem(index, 'CAROUSEL')}</CardBox>
              </Slide>
            ))}
          </Pager>
        </View>
        <PaginationDots activeIndex={settledIndex} count={size} />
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
  activeDot: { backgroundColor: Color.Grey4 },
  dot: { backgroundColor: Color.Grey2, borderRadius: 4, height: 8, width: 8 },
  dots: {
    flexDirection: 'row',
    gap: 8,
    justifyContent: 'center',
    marginTop: 8,
    paddingVertical: 8,
  },
  carousel: { paddingBottom: 12 },
  layers: { width: screen.width },
});
