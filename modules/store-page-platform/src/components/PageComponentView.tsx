import { sizingFromZML, ZMLSizeFlexibility } from 'lumtor-store-design-system';
import { observer } from 'mobx-react-lite';
import { type ReactNode, use } from 'react';
import { View } from 'react-native';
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
  isInCell?: boolean;
  measuredSize: MeasuredSize;
}

/** Renders one component, and re-renders on its own when state that its expressions read changes. */
export const PageComponentView = observer(
  ({ data, isInCell, measuredSize, ...rootProps }: PageComponentViewProps) => {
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
        {component.type === 'ZML' &&
          // A single component without a document must not end the page.
          component.zml &&
          frameZML(renderZML(component, tree), component.id, measuredSize, isInCell)}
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
  <PageComponentView data={child} isInCell measuredSize={measuredSize} />
);

/** A document fills its frame, except in a direction in which the frame wraps its content. */
const getSizeFlexibility = ({ height, width }: MeasuredSize) =>
  (width.type === 'DEFINED' ? ZMLSizeFlexibility.None : ZMLSizeFlexibility.Width) |
  (height.type === 'DEFINED' ? ZMLSizeFlexibility.None : ZMLSizeFlexibility.Height);

const renderZML = (component: PageZMLComponent, tree: PageTree) => {
  const { analytics, id, zml } = component;
  const props = { analytics, id, onZMLAction: tree.onZMLAction, zml };
  return isSellingUnitTile(component) ? (
    <PageSellingUnitTileView
      {...props}
      content={component.content}
      triggerUnavailabilityChangeAnalytics={tree.triggerUnavailabilityChangeAnalytics}
    />
  ) : (
    <PageZMLView {...props} />
  );
};

/** A cell carries its document's test id. With a fixed size it is its frame too, which saves a view. */
const frameZML = (content: ReactNode, id: string, measuredSize: MeasuredSize, isInCell = false) => {
  const flexibility = getSizeFlexibility(measuredSize);
  if (isInCell && flexibility === ZMLSizeFlexibility.None) return content;
  return (
    <View style={sizingFromZML(flexibility)} testID={isInCell ? undefined : id}>
      {content}
    </View>
  );
};
