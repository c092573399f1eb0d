import { ZMLColorFormatter } from 'lumtor-store-design-system';
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { FlowLayout } from '../document';
import { type FlowItem, fixedSize, getBorderRadius, getDimension } from './FlowItem';

interface FlowItemViewProps {
  axis: FlowLayout['axis'];
  item: FlowItem;
  /** The view of the item's innermost component. */
  content: ReactNode;
}

const getFrameStyle = (item: FlowItem, axis: FlowLayout['axis']): ViewStyle => {
  const { height, width } = getDimension(item.dimension, axis);
  const { cross, main } = item.padding;
  const [x, y] = axis === 'HORIZONTAL' ? [main, cross] : [cross, main];
  // FlashList keeps a size estimate that is off by less than a point, which would leave hairlines
  // between the rows of a flattened block. Its background reaches into the row above instead.
  const overlap = item.backgroundColor && y.start === 0 ? 1 : 0;
  const fixedHeight = fixedSize(height);
  return {
    backgroundColor: ZMLColorFormatter(item.backgroundColor),
    // Along the cross axis, so that content without a main size stretches to the size of its row.
    flexDirection: axis === 'HORIZONTAL' ? 'column' : 'row',
    height: fixedHeight === undefined ? undefined : fixedHeight + overlap,
    marginTop: -overlap,
    paddingBottom: y.end,
    paddingLeft: x.start,
    paddingRight: x.end,
    paddingTop: y.start + overlap,
    width: fixedSize(width),
    ...(item.borderRadius && getBorderRadius(item.borderRadius)),
  };
};

/** The frame of a cell, with those of flattened blocks nested inside it. */
export const FlowItemView = ({ axis, content, item }: FlowItemViewProps) => {
  const mainSize = fixedSize(item.childDimension.main);
  return (
    <View style={getFrameStyle(item, axis)}>
      {item.child.type === 'FLOW_ITEM' ? (
        <FlowItemView axis={axis} content={content} item={item.child} />
      ) : (
        <View
          style={[
            styles.content,
            axis === 'HORIZONTAL' ? { width: mainSize } : { height: mainSize },
          ]}
          testID={item.child.type === 'ZML' ? item.child.id : undefined}
        >
          {content}
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({ content: { flex: 1 } });
