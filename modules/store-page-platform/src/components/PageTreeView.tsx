/*
 * Publishes the values that one tree shares through `PageTreeContext` and renders the tree's top
 * component beneath it. The remaining props go to that component directly, while nested components
 * read the shared ones with `usePageTree`.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { InsetHeader } from '../flow';
import { PageComponentView, type PageComponentViewProps } from './PageComponentView';
import { type PageTree, PageTreeContext } from './PageTreeContext';

/** Renders the top component of a header, a body or a footer. */
export const PageTreeView = ({
  componentExpressionPaths,
  onPullToRefresh,
  onZMLAction,
  parsePageExpression,
  triggerUnavailabilityChangeAnalytics,
  ...props
}: PageComponentViewProps & PageTree) => {
  // Context consumers re-render when the value's identity changes, so the object is rebuilt only
  // when one of its members does.
  const tree = useMemo(
    () => ({
      componentExpressionPaths,
      onPullToRefresh,
      onZMLAction,
      parsePageExpression,
      triggerUnavailabilityChangeAnalytics,
    }),
    [
      componentExpressionPaths,
      onPullToRefresh,
      onZMLAction,
      parsePageExpression,
      triggerUnavailabilityChangeAnalytics,
    ],
  );
  const { contentInset, data, measuredSize } = props;
  const component = <PageComponentView {...props} />;
  // A flow applies the inset itself, inside its scroll view.
  const isFlow = data.type === 'BLOCK' && data.layout.type === 'FLOW';

  // A ZML root with an inset top of 40 gets 40 of top padding. `fill` is added only for a DEFINED
  // height, so a content-sized root keeps wrapping its content.
  return (
    <PageTreeContext value={tree}>
      {contentInset && !isFlow ? (
        <View
          style={[
            measuredSize.height.type === 'DEFINED' && styles.fill,
            { paddingTop: contentInset.top },
          ]}
        >
          <InsetHeader inset={contentInset} />
          {component}
        </View>
      ) : (
        component
      )}
    </PageTreeContext>
  );
};

const styles = StyleSheet.create({ fill: { flex: 1 } });
