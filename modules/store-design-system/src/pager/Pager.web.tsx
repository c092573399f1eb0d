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
import { PageKeeper } from './PageKeeper';
import type { PagerProps } from './PagerProps';
import { PagerScroll } from './PagerScroll.web';

export const Pager = ({
  children,
  initialPage = 0,
  offset,
  onRest,
  ref,
  scrollEnabled = true,
  width,
  pageWidth = width,
}: PagerProps) => {
  const element = useRef<HTMLElement>(null);
  const scroll = useRef<PagerScroll>(null);
  const [firstPage] = useState(initialPage);
  const [keeper] = useState(() => new PageKeeper(initialPage));
  const latest = useRef({ onRest, pageWidth, scrollEnabled });
  useLayoutEffect(() => {
    latest.current = { onRest, pageWidth, scrollEnabled };
  });

  useLayoutEffect(() => {
    if (element.current) element.current.scrollLeft = firstPage * latest.current.pageWidth;
  }, [firstPage]);

  const scrollToPage = useCallback(
    (page: number) => {
      if (page === keeper.page) return;
      keeper.sendTo(page);
      scroll.current?.glideTo(page);
    },
    [keeper],
  );

  useEffect(() => {
    if (!element.current) return;
    scroll.current = new PagerScroll(element.current, {
      isEnabled: () => latest.current.scrollEnabled,
      onMove: () => keeper.letGo(),
      onFocus: scrollToPage,
      onRest(page) {
        if (keeper.restAt(page)) latest.current.onRest?.(page);
      },
      pageWidth: () => latest.current.pageWidth,
    });
    return scroll.current.listen();
  }, [keeper, scrollToPage]);

  useImperativeHandle(
    ref,
    () => ({
      get page() {
        return keeper.page;
      },
      scrollToPage,
    }),
    [keeper, scrollToPage],
  );

  const margin = (width - pageWidth) / 2;
  return (
    <View
      {...{
        onScroll: ({ currentTarget }: { currentTarget: HTMLElement }) =>
          offset?.set(currentTarget.scrollLeft),
        // What the pages hold can have the focus; a scroller that takes it too is one stop too many.
        tabIndex: -1,
      }}
      ref={element as unknown as Ref<View>}
      style={[styles.scroller, !scrollEnabled && styles.still, { width }]}
    >
      <View
        style={[
          styles.row,
          { paddingHorizontal: margin, width: 2 * margin + children.length * pageWidth },
        ]}
      >
        {children.map((page, position) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a page is a place, whatever it shows
          <View key={position} style={[styles.page, { width: pageWidth }]}>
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
  scroller: {
    outlineStyle: 'none',
    overflowX: 'scroll',
    overflowY: 'hidden',
    // Else the browser would leaf through its history at the ends.
    overscrollBehaviorX: 'contain',
    scrollbarWidth: 'none',
    scrollSnapType: 'x mandatory',
    userSelect: 'none',
  } as unknown as ViewStyle,
  still: { overflowX: 'hidden' } as unknown as ViewStyle,
});
