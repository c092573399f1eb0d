/*
 * Renders all items at once in a wrapping container, for a flow that does not scroll by itself. It
 * takes the same items and callbacks as a list adapter, so callers can treat both alike.
 */
import { Fragment, useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { ListProps } from '../lists';
import type { ContentInset, FlowItem } from './FlowItem';
import { InsetHeader } from './InsetHeader';

interface NonScrollableListProps
  extends Pick<
    ListProps<FlowItem>,
    | 'crossAxisSize'
    | 'data'
    | 'horizontal'
    | 'keyExtractor'
    | 'onVisibleIndicesChanges'
    | 'renderItem'
  > {
  contentInset: ContentInset;
  style: StyleProp<ViewStyle>;
}

/** Rows fill the line exactly, and a rounding error must not wrap their last cell. */
const ROUNDING_SLACK = 0.5;

export const NonScrollableList = ({
  contentInset,
  crossAxisSize,
  data,
  horizontal,
  keyExtractor,
  onVisibleIndicesChanges,
  renderItem,
  style,
}: NonScrollableListProps) => {
  // Nothing is virtualised, so every index counts as visible, and is reported again when the data
  // changes.
  useEffect(() => {
    onVisibleIndicesChanges(data.map((_, index) => index));
  }, [data, onVisibleIndicesChanges]);

  const { bottom, left, right, top } = contentInset;
  // With a crossAxisSize of 100 the line is 100.5 long, so cells that add up to slightly more than
  // 100 still share it. Horizontal flows wrap columns at this height, others wrap rows at this
  // width.
  const lineSize = crossAxisSize + ROUNDING_SLACK;
  return (
    <View
      style={[
        style,
        { paddingBottom: bottom, paddingLeft: left, paddingRight: right, paddingTop: top },
      ]}
    >
      <InsetHeader inset={contentInset} />
      <View
        style={[
          styles.lines,
          horizontal ? { height: lineSize } : { flexDirection: 'row', width: lineSize },
        ]}
      >
        {data.map((item, index) => (
          <Fragment key={keyExtractor(item, index)}>{renderItem({ index, item })}</Fragment>
        ))}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({ lines: { alignContent: 'flex-start', flexWrap: 'wrap' } });
