import { useImperativeHandle, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedRef, useAnimatedScrollHandler } from 'react-native-reanimated';
import { PageKeeper } from './PageKeeper';
import type { PagerProps } from './PagerProps';

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/**
 * Pages side by side, of which a swipe brings the next. The platform scrolls them, so they feel
 * like its own, and a screen reader can page too.
 */
export const Pager = ({
  children,
  initialPage = 0,
  offset,
  onRest,
  ref,
  scrollEnabled,
  width,
  pageWidth = width,
}: PagerProps) => {
  const scroller = useAnimatedRef<Animated.ScrollView>();
  const follow = useAnimatedScrollHandler(({ contentOffset }) => offset?.set(contentOffset.x));
  const [keeper] = useState(() => new PageKeeper(initialPage));
  // The platform would jump to any other that it is given later.
  const [firstOffset] = useState({ x: initialPage * pageWidth, y: 0 });
  // Sheets around the pager would take its swipes, were it not known to the gesture system.
  const [gesture] = useState(() => Gesture.Native().disallowInterruption(true));

  useImperativeHandle(
    ref,
    () => ({
      get page() {
        return keeper.page;
      },
      scrollToPage(page) {
        if (page === keeper.page) return;
        keeper.sendTo(page);
        scroller.current?.scrollTo({ animated: true, x: page * pageWidth, y: 0 });
      },
    }),
    [keeper, pageWidth, scroller],
  );

  const rest = ({ nativeEvent }: ScrollEvent) => {
    const nearest = Math.round(nativeEvent.contentOffset.x / pageWidth);
    const page = Math.min(Math.max(nearest, 0), children.length - 1);
    if (keeper.restAt(page)) onRest?.(page);
  };
  const restUnlessMoving = (event: ScrollEvent) => {
    const { x } = event.nativeEvent.contentOffset;
    if (Math.abs(x - Math.round(x / pageWidth) * pageWidth) < 1) rest(event);
  };

  return (
    <GestureDetector gesture={gesture}>
      <Animated.ScrollView
        {...(pageWidth === width
          ? { pagingEnabled: true }
          : { decelerationRate: 'fast', disableIntervalMomentum: true, snapToInterval: pageWidth })}
        contentContainerStyle={{ paddingHorizontal: (width - pageWidth) / 2 }}
        contentOffset={firstOffset}
        horizontal
        onMomentumScrollEnd={rest}
        onScroll={follow}
        onScrollBeginDrag={() => keeper.letGo()}
        // Pages that were put down right in their place don't move on, and report no end of it.
        onScrollEndDrag={restUnlessMoving}
        ref={scroller}
        scrollEnabled={scrollEnabled}
        showsHorizontalScrollIndicator={false}
        style={{ width }}
      >
        {children.map((page, position) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a page is a place, whatever it shows
          <View key={position} style={{ width: pageWidth }}>
            {page}
          </View>
        ))}
      </Animated.ScrollView>
    </GestureDetector>
  );
};
