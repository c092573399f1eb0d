import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  type SharedValue,
  useAnimatedRef,
  useAnimatedScrollHandler,
} from 'react-native-reanimated';
import { PageTracker } from './PageTracker';

export interface PagerProps {
  /** One child per page. */
  children: ReactNode[];
  ref?: Ref<PagerHandle>;
  width: number;
  /** Pages narrower than `width` are centred, with their neighbours partly visible. */
  pageWidth?: number;
  initialPage?: number;
  scrollEnabled?: boolean;
  /** Receives the horizontal scroll offset. */
  offset?: SharedValue<number>;
  /** Called when scrolling settles, also on the same page as before. */
  onSettle?: (page: number) => void;
}

export interface PagerHandle {
  /** The settled or target page. Undefined while the user is dragging. */
  readonly page?: number;
  scrollToPage: (page: number) => void;
}

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/**
 * A horizontal pager. Built on the native scroll view, for its physics and screen reader paging.
 */
export const Pager = ({
  children,
  initialPage = 0,
  offset,
  onSettle,
  ref,
  scrollEnabled,
  width,
  pageWidth = width,
}: PagerProps) => {
  const scrollView = useAnimatedRef<Animated.ScrollView>();
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => offset?.set(contentOffset.x));
  const [tracker] = useState(() => new PageTracker(initialPage));
  // Initial value only: the scroll view jumps whenever `contentOffset` changes.
  const [initialOffset] = useState({ x: initialPage * pageWidth, y: 0 });
  // Register the scroll view with gesture-handler, or a bottom sheet's pan would steal its swipes.
  const [gesture] = useState(() => Gesture.Native().disallowInterruption(true));

  useImperativeHandle(
    ref,
    () => ({
      get page() {
        return tracker.page;
      },
      scrollToPage(page) {
        if (page === tracker.page) return;
        tracker.setTarget(page);
        scrollView.current?.scrollTo({ animated: true, x: page * pageWidth, y: 0 });
      },
    }),
    [tracker, pageWidth, scrollView],
  );

  const settle = ({ nativeEvent }: ScrollEvent) => {
    const nearest = Math.round(nativeEvent.contentOffset.x / pageWidth);
    const page = Math.min(Math.max(nearest, 0), children.length - 1);
    if (tracker.settleAt(page)) onSettle?.(page);
  };
  const settleIfAligned = (event: ScrollEvent) => {
    const { x } = event.nativeEvent.contentOffset;
    if (Math.abs(x - Math.round(x / pageWidth) * pageWidth) < 1) settle(event);
  };

  return (
    <GestureDetector gesture={gesture}>
      <Animated.ScrollView
        {...(pageWidth === width
          ? { pagingEnabled: true }
          : { decelerationRate: 'fast', disableIntervalMomentum: true, snapToInterval: pageWidth })}
        contentContainerStyle={{ paddingHorizontal: (width - pageWidth) / 2 }}
        contentOffset={initialOffset}
        horizontal
        onMomentumScrollEnd={settle}
        onScroll={onScroll}
        onScrollBeginDrag={() => tracker.startDrag()}
        // A drag released exactly on a page has no momentum, so `onMomentumScrollEnd` never fires.
        onScrollEndDrag={settleIfAligned}
        ref={scrollView}
        scrollEnabled={scrollEnabled}
        showsHorizontalScrollIndicator={false}
        style={{ width }}
      >
        {children.map((page, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: pages are positional
          <View key={index} style={{ width: pageWidth }}>
            {page}
          </View>
        ))}
      </Animated.ScrollView>
    </GestureDetector>
  );
};
