/*
 * Lays the pages out in a horizontally scrolling element with CSS snapping and hands mouse drags,
 * animated scrolls and settle detection to a `PagerScroll`. Requests from the ref or keyboard
 * focus record a target in the tracker and then animate. The scroller reports movement and
 * settling back to the same tracker, which decides whether `onSettle` is called.
 */
import {
  type Ref,
  useCallback,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { PagerProps } from './Pager';
import { PagerScroll } from './PagerScroll.web';
import { PageTracker } from './PageTracker';

export const Pager = ({
  children,
  initialPage = 0,
  offset,
  onSettle,
  ref,
  scrollEnabled = true,
  width,
  pageWidth = width,
}: PagerProps) => {
  const element = useRef<HTMLElement>(null);
  const scroll = useRef<PagerScroll>(null);
  const [firstPage] = useState(initialPage);
  const [tracker] = useState(() => new PageTracker(initialPage));
  // The scroller outlives single renders, so it reads changing props through this ref instead of
  // being attached again.
  const latest = useRef({ onSettle, pageWidth, scrollEnabled });
  useLayoutEffect(() => {
    latest.current = { onSettle, pageWidth, scrollEnabled };
  });

  // Runs before the first paint, so no other page flashes up: page 2 at 300 pixels starts at 600.
  useLayoutEffect(() => {
    if (element.current) element.current.scrollLeft = firstPage * latest.current.pageWidth;
  }, [firstPage]);

  const scrollToPage = useCallback(
    (page: number) => {
      // During a drag `page` is undefined, so no request is dropped here.
      if (page === tracker.page) return;
      tracker.setTarget(page);
      scroll.current?.animateTo(page);
    },
    [tracker],
  );

  useEffect(() => {
    if (!element.current) return;
    scroll.current = new PagerScroll(element.current, {
      isEnabled: () => latest.current.scrollEnabled,
      onMove: () => tracker.startDrag(),
      onFocus: scrollToPage,
      onSettle(page) {
        // After a request for page 3, settling on page 1 is rejected and the caller hears nothing.
        if (tracker.settleAt(page)) latest.current.onSettle?.(page);
      },
      pageWidth: () => latest.current.pageWidth,
    });
    return scroll.current.attach();
  }, [tracker, scrollToPage]);

  useImperativeHandle(
    ref,
    () => ({
      get page() {
        return tracker.page;
      },
      scrollToPage,
    }),
    [tracker, scrollToPage],
  );

  // Centres page n at `scrollLeft` n * `pageWidth`. With width 400, `pageWidth` 300 and three
  // pages, the margin is 50 and the row 1000, so scrolling ends at 600, exactly page 2.
  const margin = (width - pageWidth) / 2;
  return (
    <View
      {...{
        onScroll: ({ currentTarget }: { currentTarget: HTMLElement }) =>
          offset?.set(currentTarget.scrollLeft),
        // Browsers make scrollable elements tab stops; only the pages' content should be.
        tabIndex: -1,
      }}
      ref={element as unknown as Ref<View>}
      style={[styles.scrollView, !scrollEnabled && styles.scrollDisabled, { width }]}
    >
      <View
        style={[
          styles.row,
          { paddingHorizontal: margin, width: 2 * margin + children.length * pageWidth },
        ]}
      >
        {children.map((page, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: pages are positional
          <View key={index} style={[styles.page, { width: pageWidth }]}>
            {page}
          </View>
        ))}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  page: { scrollSnapAlign: 'center', scrollSnapStop: 'always' } as ViewStyle,
  row: { flexDirection: 'row' },
  scrollView: {
    outlineStyle: 'none',
    overflowX: 'scroll',
    overflowY: 'hidden',
    // Prevent swipe-to-navigate at either end.
    overscrollBehaviorX: 'contain',
    scrollbarWidth: 'none',
    scrollSnapType: 'x mandatory',
    userSelect: 'none',
  } as unknown as ViewStyle,
  scrollDisabled: { overflowX: 'hidden' } as unknown as ViewStyle,
});
