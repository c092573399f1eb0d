import { ZMLSizeFlexibility } from 'lumtor-store-design-system';
import { observer } from 'mobx-react-lite';
import { use } from 'react';
import {
  isSellingUnitTile,
  type PageZMLComponent,
  type PresentationalComponent,
} from '../document';
import { useEvaluatedComponent } from '../expressions';
import type { MeasuredSize, RenderPresentationalComponent } from '../flow';
import { CopyContext } from '../lists';
import { PageSellingUnitTileView } from '../tile';
import { LifecycleActions } from './LifecycleActions';
import { PageBlockView, type RootProps } from './PageBlockView';
import { type PageTree, usePageTree } from './PageTreeContext';
import { PageZMLView } from './PageZMLView';

export interface PageComponentViewProps extends RootProps {
  data: PresentationalComponent;
  measuredSize: MeasuredSize;
}

/** Renders one component, and re-renders on its own when state that its expressions read changes. */
export const PageComponentView = observer(
  ({ data, measuredSize, ...rootProps }: PageComponentViewProps) => {
    const tree = usePageTree();
    const isCopy = use(CopyContext);
    const component = useEvaluatedComponent(
      data,
      tree.parsePageExpression,
      tree.componentExpressionPaths.get(data.id),
    );

    return (
      <>
        {(component.onMount || component.onPageFocus) && !isCopy && (
          <LifecycleActions component={component} key={`lifecycle ${component.id}`} />
        )}
        {component.type === 'ZML' && renderZML(component, measuredSize, tree)}
        {component.type === 'BLOCK' && (
          <PageBlockView
            {...rootProps}
            data={component}
            // A recycled cell must not hand one block's scroll position to another.
            key={component.id}
            measuredSize={measuredSize}
            renderChild={renderChild}
          />
        )}
      </>
    );
  },
);

const renderChild: RenderPresentationalComponent = (child, measuredSize) => (
  <PageComponentView data={child} measuredSize={measuredSize} />
);

/** A document fills its frame, except in a direction in which the frame wraps its content. */
const getSizeFlexibility = ({ height, width }: MeasuredSize) =>
  (width.type === 'DEFINED' ? ZMLSizeFlexibility.None : ZMLSizeFlexibility.Width) |
  (height.type === 'DEFINED' ? ZMLSizeFlexibility.None : ZMLSizeFlexibility.Height);

const renderZML = (component: PageZMLComponent, measuredSize: MeasuredSize, tree: PageTree) => {
  const { analytics, id, viewComponentType, zml } = component;
  const props = {
    analytics,
    id,
    onZMLAction: tree.onZMLAction,
    sizeFlexibility: getSizeFlexibility(measuredSize),
    zml,
  };
  return isSellingUnitTile(component) ? (
    <PageSellingUnitTileView
      {...props}
      content={component.content}
      triggerUnavailabilityChangeAnalytics={tree.triggerUnavailabilityChangeAnalytics}
    />
  ) : (
    // Recycling keeps local state, such as an open accordion. The page opts in by naming a type.
    <PageZMLView {...props} key={viewComponentType ? undefined : id} />
  );
};
