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
  return {
    backgroundColor: ZMLColorFormatter(item.backgroundColor),
    // Along the cross axis, so that content without a main size stretches to the size of its row.
    flexDirection: axis === 'HORIZONTAL' ? 'column' : 'row',
    height: fixedSize(height),
    paddingBottom: y.end,
    paddingLeft: x.start,
    paddingRight: x.end,
    paddingTop: y.start,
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
        >
          {content}
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({ content: { flex: 1 } });
