import { isFeatureEnabled } from 'lumtor-store-core';
import { useKeyboard, useLatestCallback } from 'lumtor-store-design-system';
import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PageTreeView } from '../components';
import { usePageContext } from '../context';
import type { PresentationalComponent } from '../document';
import { type Size, useExpressionParser } from '../expressions';
import { ContentInsetZero, defined, type PageScroll, toNumber, WRAP_CONTENT } from '../flow';
import {
  getCollapsedHeaderHeight,
  PageHeaderContext,
  PageHeaderView,
  pageHeaderContent,
} from '../headers';
import { useScrollDirectionChange, useUniqueState } from '../hooks';
import { LumtorPageView } from './containers';
import { LumtorPageTestIDs } from './LumtorPageTestIDs';
import type { PageViewProps } from './PageViewProps';
import { pagePadding } from './pageStyle';

export interface FullScreenCallbacks {
  onLayoutRendered: () => void;
  onPullToRefresh: () => void;
  onScrollStart: () => void;
  onScrollEnd: () => void;
}

/** Renders in three passes: the empty body container, then the header, then the body. */
export const LumtorPageFullScreen = ({
  backgroundColor,
  onLayoutRendered,
  onPullToRefresh,
  onScrollEnd,
  onScrollStart,
  pageData,
  triggerUnavailabilityChangeAnalytics,
}: PageViewProps & FullScreenCallbacks) => {
  const pageContext = usePageContext();
  const { featureFlags, onZMLAction, presentationMode } = pageContext;
  const { header, presentation } = pageData.page;
  const { width: windowWidth } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const { isKeyboardVisible } = useKeyboard();

  const [bodySize, setBodySize] = useUniqueState<Size | undefined>(undefined);
  const [measuredHeaderHeight, setHeaderHeight] = useState<number>();
  const headerHeight = header ? measuredHeaderHeight : undefined;

  const parsePageExpression = useExpressionParser(
    pageData.internalState,
    onZMLAction,
    pageContext.parsePageExpressionInContext,
    headerHeight,
    bodySize,
  );

  const contentOffsetY = useSharedValue(0);
  const onScroll = useScrollDirectionChange({
    contentHeight: useSharedValue(0),
    contentOffsetY,
    layoutHeight: useSharedValue(0),
    onScrollDirectionChange: pageContext.onScrollDirectionChange,
  });
  const onListUnmount = useCallback(() => contentOffsetY.set(0), [contentOffsetY]);
  const stickyOffset = header
    ? getCollapsedHeaderHeight(header, presentationMode, insets.top, headerHeight ?? 0)
    : 0;
  const pageScroll = useMemo<PageScroll>(
    () => ({ onListUnmount, onScroll, onScrollEnd, onScrollStart, stickyOffset }),
    [onListUnmount, onScroll, onScrollEnd, onScrollStart, stickyOffset],
  );

  const contentInset = useMemo(
    () => ({ ...ContentInsetZero, header: pageHeaderContent, top: headerHeight ?? 0 }),
    [headerHeight],
  );
  const measuredSize = useMemo(
    () => ({ height: defined(bodySize?.height ?? 0), width: defined(bodySize?.width ?? 0) }),
    [bodySize],
  );
  // A new callback would re-render every component of the page.
  const refresh = useLatestCallback(onPullToRefresh);

  const tree = parsePageExpression && {
    onZMLAction,
    parsePageExpression,
    triggerUnavailabilityChangeAnalytics,
  };

  const renderHeaderComponent = (component: PresentationalComponent) => {
    const height = toNumber(component.size?.mainAxis);
    const width = toNumber(component.size?.crossAxis);
    return (
      tree && (
        <View style={{ height, width }}>
          <PageTreeView
            {...tree}
            componentExpressionPaths={pageData.headerComponentExpressionPaths}
            data={component}
            measuredSize={{
              height: height === undefined ? WRAP_CONTENT : defined(height),
              width: defined(width ?? windowWidth),
            }}
          />
        </View>
      )
    );
  };

  const headerProps = header &&
    tree && {
      contentOffsetY,
      header,
      onHeaderBackButtonPress: () => pageContext.onPageDismiss?.(),
      onLayoutWithHeight: setHeaderHeight,
      presentationMode,
      renderPageComponent: renderHeaderComponent,
      safeAreaInsets: insets,
      statusBarSafeAreaCoverBackgroundColor: backgroundColor,
    };

  const needsTopInset = !header && presentationMode !== 'EMBEDDED';
  return (
    <LumtorPageView
      onLayout={() => onLayoutRendered()}
      style={[
        { backgroundColor },
        pagePadding(insets, presentation?.style?.safeAreaEdges, needsTopInset),
        isKeyboardVisible && styles.aboveKeyboard,
      ]}
    >
      {headerProps && <PageHeaderView {...headerProps} />}
      <View
        onLayout={({ nativeEvent: { layout } }) => {
          // A page that the host hides measures 0 by 0. Its lists would lose their positions.
          if (layout.width > 0) setBodySize({ height: layout.height, width: layout.width });
        }}
        style={styles.body}
        testID={LumtorPageTestIDs.FullScreen.BodyContainer}
      >
        {tree && (!header || headerHeight !== undefined) && (
          <PageHeaderContext value={headerProps}>
            <PageTreeView
              {...tree}
              componentExpressionPaths={pageData.componentExpressionPaths}
              contentInset={contentInset}
              data={pageData.processedBodyWithExpression}
              isRoot
              measuredSize={measuredSize}
              onPullToRefresh={
                isFeatureEnabled(featureFlags, 'ZPP_PULL_TO_REFRESH') ? refresh : undefined
              }
              pageScroll={pageScroll}
            />
          </PageHeaderContext>
        )}
      </View>
    </LumtorPageView>
  );
};

const styles = StyleSheet.create({
  aboveKeyboard: { paddingBottom: 0 },
  body: { flex: 1 },
});
