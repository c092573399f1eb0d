/*
 * Lays invisible, absolutely positioned markers over the content, one per interval, for the
 * browser to snap to. The content's size is measured into state, the markers are derived from it,
 * and the scroll container gets the matching `scrollSnapType`. Without `snapToInterval`, none of
 * this applies.
 */
import { type Ref, useMemo, useState } from 'react';
import { ScrollView, type ScrollViewProps, type ViewStyle } from 'react-native';

/**
 * Limits the number of elements for a small interval in long content. With an interval of 10, the
 * markers end at 20,000.
 */
const MAX_SNAP_POINTS = 2000;

/** react-native-web ignores `snapToInterval`. This adds it with CSS scroll snapping. */
export const GestureScrollView = ({
  children,
  disableIntervalMomentum,
  onContentSizeChange,
  pagingEnabled,
  snapToAlignment = 'start',
  snapToInterval,
  style,
  ...props
}: ScrollViewProps & { ref?: Ref<ScrollView> }) => {
  // Only read here. Both stay in `props` and still reach the `ScrollView`.
  const { horizontal, refreshControl } = props;
  const [contentSize, setContentSize] = useState(0);

  const snapPoints = useMemo(() => {
    // Also keeps an interval of 0 out of the division below.
    if (!snapToInterval) return null;
    const count = Math.min(Math.ceil(contentSize / snapToInterval), MAX_SNAP_POINTS);
    // Content of 250 with an interval of 100 gets markers at 0, 100 and 200, the last one 50 long.
    return Array.from({ length: count }, (_, index) => {
      const start = index * snapToInterval;
      // The last one must not make the content longer.
      const size = Math.min(snapToInterval, contentSize - start);
      return (
        <div
          key={start}
          style={{
            ...(horizontal
              ? { height: 1, left: start, top: 0, width: size }
              : { height: size, left: 0, top: start, width: 1 }),
            pointerEvents: 'none',
            position: 'absolute',
            scrollSnapAlign: snapToAlignment,
            scrollSnapStop: disableIntervalMomentum ? 'always' : 'normal',
          }}
        />
      );
    });
  }, [contentSize, disableIntervalMomentum, horizontal, snapToAlignment, snapToInterval]);

  const measureContent = (width: number, height: number) => {
    setContentSize(horizontal ? width : height);
    // `measureContent` takes the place of the caller's handler, so it has to pass the size on.
    onContentSizeChange?.(width, height);
  };

  const webStyle = {
    // Otherwise a phone's browser reloads the page on the same gesture.
    overscrollBehaviorY: refreshControl ? 'contain' : undefined,
    scrollSnapType: snapToInterval ? `${horizontal ? 'x' : 'y'} mandatory` : undefined,
  } as ViewStyle;

  return (
    <ScrollView
      {...props}
      onContentSizeChange={snapToInterval ? measureContent : onContentSizeChange}
      pagingEnabled={pagingEnabled && !snapToInterval}
      style={[style, webStyle]}
    >
      {children}
      {snapPoints}
    </ScrollView>
  );
};
