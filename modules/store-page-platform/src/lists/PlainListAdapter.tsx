import { GestureScrollView } from 'lumtor-store-design-system';
import { Fragment, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import {
  FlatList,
  type LayoutChangeEvent,
  type ListRenderItemInfo,
  type ScrollViewProps,
  StyleSheet,
  View,
} from 'react-native';
import Animated from 'react-native-reanimated';
import type { ListProps } from './ListProps';
import { getListRows, type ListRow } from './rows';
import { StickyItems, useStickyFrames } from './StickyItems';
import { useViewability } from './useViewability';

const AnimatedFlatList = Animated.createAnimatedComponent(FlatList) as unknown as typeof FlatList;

/** Only these come from the page: other props could replace the list's data or its callbacks. */
const TUNING_PROPS = [
  'initialNumToRender',
  'maxToRenderPerBatch',
  'updateCellsBatchingPeriod',
  'windowSize',
];

const pickTuningProps = (custom: Record<string, unknown> | undefined) =>
  Object.fromEntries(
    Object.entries(custom ?? {}).filter(
      ([name, value]) => TUNING_PROPS.includes(name) && typeof value === 'number' && value > 0,
    ),
  );

/** For phones; browsers do it by themselves. At the very top, it shows what is inserted there. */
const HOLD_POSITION = { autoscrollToTopThreshold: 0, minIndexForVisible: 0 };

const renderScrollComponent = (props: ScrollViewProps) => <GestureScrollView {...props} />;

/** FlatList's columns are of equal width and number, so each of its cells holds a whole row. */
export const PlainListAdapter = <Item,>(props: ListProps<Item>) => {
  const { data, deterministicRendering, estimatedItemSize, focus, getItemAxisSizes } = props;
  const { horizontal, keyExtractor, renderItem, scrollViewProps, startsRow } = props;
  const list = useRef<FlatList<ListRow>>(null);

  const getKey = useCallback(
    (index: number) => keyExtractor(data[index] as Item, index),
    [data, keyExtractor],
  );
  const getRowKey = useCallback((row: ListRow) => getKey(row.indices[0] ?? 0), [getKey]);

  // The length of each item's row, by item key. Only measured when items wrap their content.
  const [measuredLengths, setMeasuredLengths] = useState<ReadonlyMap<string, number>>(new Map());
  const rows = useMemo(() => {
    const items = data.map((item, index) => {
      const { mainAxis = estimatedItemSize } = getItemAxisSizes(item);
      const measured = deterministicRendering ? undefined : measuredLengths.get(getKey(index));
      return { length: measured ?? mainAxis, startsRow: startsRow(item) };
    });
    return getListRows(items);
  }, [
    data,
    deterministicRendering,
    estimatedItemSize,
    getItemAxisSizes,
    getKey,
    measuredLengths,
    startsRow,
  ]);

  const padding = StyleSheet.flatten(scrollViewProps.contentContainerStyle);
  const firstRowOffset = Number((horizontal ? padding?.paddingLeft : padding?.paddingTop) ?? 0);
  const findRow = (index: number) => rows.find(({ indices }) => indices.includes(index));

  const getItemLayout = useCallback(
    (_rows: unknown, index: number) => {
      const { length = 0, offset = 0 } = rows[index] ?? {};
      return { index, length, offset: firstRowOffset + offset };
    },
    [firstRowOffset, rows],
  );

  const renderRow = useCallback(
    ({ item: { indices } }: ListRenderItemInfo<ListRow>) => {
      const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
        setMeasuredLengths((lengths) => {
          const length = horizontal ? layout.width : layout.height;
          return new Map([...lengths, ...indices.map((index) => [getKey(index), length] as const)]);
        });
      return (
        <View onLayout={deterministicRendering ? undefined : measure} style={styles.row}>
          {indices.map((index) => (
            <Fragment key={getKey(index)}>
              {renderItem({ index, item: data[index] as Item })}
            </Fragment>
          ))}
        </View>
      );
    },
    [data, deterministicRendering, getKey, horizontal, renderItem],
  );

  const viewabilityPairs = useViewability(props, (index) => rows[index]?.indices ?? []);

  // A scroll view ignores offsets beyond its content, which it only knows after its first layout.
  const [hasContentSize, setHasContentSize] = useState(false);
  const isFirstScroll = useRef(true);
  // biome-ignore lint/correctness/useExhaustiveDependencies: measuring a row must not scroll back
  useEffect(() => {
    if (!hasContentSize) return;
    const row = focus && findRow(focus.index);
    if (row) {
      list.current?.scrollToOffset({
        animated: focus.animated && !isFirstScroll.current,
        offset: Math.max(firstRowOffset + row.offset - focus.offset, 0),
      });
    } else if (isFirstScroll.current && props.initialOffset > 0) {
      list.current?.scrollToOffset({ animated: false, offset: props.initialOffset });
    }
    isFirstScroll.current = false;
  }, [data, focus, hasContentSize]);

  const [stickyFrames, measureStickyItems] = useStickyFrames(props.stickyItems, (index) => {
    const row = findRow(index);
    if (!row) return undefined;
    const itemsBefore = data.slice(row.indices[0], index);
    const x = itemsBefore.reduce((sum, item) => sum + getItemAxisSizes(item).crossAxis, 0);
    return { height: row.length, x, y: firstRowOffset + row.offset };
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: these changes move the sticky items
  useEffect(measureStickyItems, [firstRowOffset, measureStickyItems, rows]);

  return (
    <>
      <AnimatedFlatList
        {...scrollViewProps}
        {...pickTuningProps(props.customPlainListProps)}
        data={rows}
        getItemLayout={getItemLayout}
        horizontal={horizontal}
        keyExtractor={getRowKey}
        ListHeaderComponent={props.header}
        maintainVisibleContentPosition={horizontal ? undefined : HOLD_POSITION}
        onContentSizeChange={() => setHasContentSize(true)}
        onScroll={props.onScroll}
        ref={list}
        renderItem={renderRow}
        renderScrollComponent={renderScrollComponent}
        viewabilityConfigCallbackPairs={viewabilityPairs}
      />
      {stickyFrames.length > 0 && <StickyItems {...props} frames={stickyFrames} />}
    </>
  );
};

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
