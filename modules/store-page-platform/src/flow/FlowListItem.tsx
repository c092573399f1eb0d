/*
 * Renders one cell of a flow. The innermost component is rendered at its own size, then wrapped in
 * the frame of the whole item, and in a stack also in a view that moves with the shared scroll
 * offset.
 */
import { memo, type ReactNode, useMemo } from 'react';
import type { SharedValue } from 'react-native-reanimated';
import type { FlowLayout, PresentationalComponent } from '../document';
import { type FlowItem, getDimension, getInnermostItem, type MeasuredSize } from './FlowItem';
import { FlowItemView } from './FlowItemView';
import { SwipeableStackItem } from './SwipeableStackItem';
import type { StackGeometry } from './stackTransform';

export type RenderPresentationalComponent = (
  component: PresentationalComponent,
  measuredSize: MeasuredSize,
) => ReactNode;

interface FlowListItemProps {
  axis: FlowLayout['axis'];
  item: FlowItem;
  itemIndex: number;
  /**
   * Must keep its identity between renders, or memo cannot skip any cell.
   */
  renderPresentationalComponent: RenderPresentationalComponent;
  scrollOffset: SharedValue<number>;
  /** Present when the items form a swipeable stack. */
  stack?: StackGeometry;
}

export const FlowListItem = memo(
  ({
    axis,
    item,
    itemIndex,
    renderPresentationalComponent,
    scrollOffset,
    stack,
  }: FlowListItemProps) => {
    // An item from a flattened block holds another item as its child. The size must come from the
    // innermost one, as the outer dimensions include padding and spacing.
    const { child, childDimension } = getInnermostItem(item);
    const { type: mainType, value: main } = childDimension.main;
    const { type: crossType, value: cross } = childDimension.cross;
    // Every layout pass makes new items. Memoising on values lets an unchanged child skip rendering.
    const size = useMemo(
      () =>
        getDimension(
          { main: { type: mainType, value: main }, cross: { type: crossType, value: cross } },
          axis,
        ),
      [axis, cross, crossType, main, mainType],
    );

    const frame = (
      <FlowItemView axis={axis} content={renderPresentationalComponent(child, size)} item={item} />
    );
    // Whether a stack is present decides the element type, so switching it remounts the cell's
    // content.
    return stack ? (
      <SwipeableStackItem contentOffsetX={scrollOffset} geometry={stack} index={itemIndex}>
        {frame}
      </SwipeableStackItem>
    ) : (
      frame
    );
  },
);
