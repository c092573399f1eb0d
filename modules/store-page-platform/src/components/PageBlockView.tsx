/*
 * Draws the children of a flow block through `FlowLayoutView`. Visibility reports go to the page
 * context, while the expression parser and the pull-to-refresh handler come from the tree context,
 * so it has to render inside both providers. `renderChild` arrives as a prop, which lets nested
 * blocks recurse without an import of the component that renders them.
 */
import { PreservedStateKey } from 'lumtor-store-design-system';
import { use } from 'react';
import { usePageContext } from '../context';
import type { PageBlockComponent, PresentationalComponent } from '../document';
import {
  type ContentInset,
  FlowLayoutView,
  type MeasuredSize,
  type PageScroll,
  type RenderPresentationalComponent,
} from '../flow';
import { CopyContext } from '../lists';
import { usePageTree } from './PageTreeContext';

/** Only the root of a tree receives these. */
export interface RootProps {
  /** Visibility tracking starts from this block. */
  isRoot?: boolean;
  rootScrollEnabled?: boolean;
  contentInset?: ContentInset;
  pageScroll?: PageScroll;
}

interface PageBlockViewProps extends RootProps {
  data: PageBlockComponent;
  measuredSize: MeasuredSize;
  renderChild: RenderPresentationalComponent;
}

export const PageBlockView = ({
  contentInset,
  data,
  isRoot = false,
  measuredSize,
  pageScroll,
  renderChild,
  rootScrollEnabled = true,
}: PageBlockViewProps) => {
  const { onVisibleItemsChanged } = usePageContext();
  const { onPullToRefresh, parsePageExpression } = usePageTree();
  const isCopy = use(CopyContext);
  const { children, layout } = data;
  // The early return comes after the hooks, so their order stays the same on each render. A block
  // with another layout type draws nothing, children included.
  if (layout.type !== 'FLOW') return null;

  const reportVisibleItems = (visibleItems: PresentationalComponent[]) => {
    // Items shown inside a copy are not reported, so they never reach the page's visibility
    // handler from here.
    if (!isCopy) onVisibleItemsChanged({ component: data, isRoot, visibleItems });
  };

  return (
    <PreservedStateKey value={data.id}>
      <FlowLayoutView
        components={children}
        contentInset={contentInset}
        layout={layout}
        measuredSize={measuredSize}
        onPullToRefresh={onPullToRefresh}
        onVisibleItemsChanged={reportVisibleItems}
        pageScroll={pageScroll}
        parseSizeExpression={parsePageExpression}
        renderPresentationalComponent={renderChild}
        scrollEnabled={rootScrollEnabled && layout.overflow !== 'HIDDEN'}
      />
    </PreservedStateKey>
  );
};
