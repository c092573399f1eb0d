/*
 * Provides a scroll view that tracks its own height and offset, and lets descendants ask through
 * context to be scrolled into view. Layout and scroll events fill two refs, which
 * `requestAttention` reads when called. Until both events have arrived, requests do nothing.
 */
import { createContext, useContext, useMemo, useRef } from 'react';
import type {
  LayoutChangeEvent,
  LayoutRectangle,
  NativeScrollEvent,
  NativeSyntheticEvent,
  ScrollViewProps,
} from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';

type Area = Pick<LayoutRectangle, 'height' | 'y'>;

interface OffsetAwareContext {
  /** Scrolls the given area, in content coordinates, into view. */
  requestAttention: (place: Area) => void;
}

const Context = createContext<OffsetAwareContext | undefined>(undefined);

/** The nearest `OffsetAwareScrollView`'s API, or undefined outside of one. */
export const useOffsetAwareContext = (): OffsetAwareContext | undefined => useContext(Context);

interface OffsetAwareScrollViewProps extends ScrollViewProps {
  onOffsetChange?: (offset: number) => void;
  /** Height of a header that overlaps the content. */
  headerHeight?: number;
}

export const OffsetAwareScrollView = ({
  headerHeight = 0,
  onLayout,
  onOffsetChange,
  onScroll,
  ...props
}: OffsetAwareScrollViewProps) => {
  const scrollView = useRef<ScrollView>(null);
  // Refs rather than state, so scrolling does not render anything again.
  const viewportHeight = useRef<number>(undefined);
  const offset = useRef<number>(undefined);

  // Stays the same object until `headerHeight` changes, which spares the context's consumers
  // needless renders.
  const context = useMemo(
    () => ({
      requestAttention({ height, y }: Area) {
        const viewport = viewportHeight.current;
        if (viewport === undefined || offset.current === undefined) return;
        const bottom = y + height;
        // With a viewport of 600 and an offset of 100, an area at 650 of height 100 ends at 750.
        // That is 650 below the offset, so the view scrolls to 750 - 600 = 150.
        if (bottom - offset.current < viewport) return;
        // Show the top of an area taller than the viewport; otherwise scroll as little as possible.
        const target = height > viewport ? y - headerHeight : bottom - viewport;
        scrollView.current?.scrollTo({ animated: true, y: target });
      },
    }),
    [headerHeight],
  );

  const handleLayout = (event: LayoutChangeEvent) => {
    viewportHeight.current = event.nativeEvent.layout.height;
    onLayout?.(event);
  };
  const handleScroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = event.nativeEvent.contentOffset.y;
    onOffsetChange?.(offset.current);
    onScroll?.(event);
  };

  // The tracking handlers come after the spread and call the caller's own; the throttle comes
  // before it, so callers can override it.
  return (
    <Context value={context}>
      <ScrollView
        scrollEventThrottle={16}
        {...props}
        onLayout={handleLayout}
        onScroll={handleScroll}
        ref={scrollView}
      />
    </Context>
  );
};
