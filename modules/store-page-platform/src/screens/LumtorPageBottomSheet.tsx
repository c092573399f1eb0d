import {
  BottomSheet,
  type BottomSheetMethods,
  removeMarkdownTags,
  SHEET_HANDLE_HEIGHT,
} from 'lumtor-store-design-system';
import { type ReactNode, useCallback, useMemo, useRef, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PageTreeView } from '../components';
import { type OnZMLAction, usePageContext } from '../context';
import { isExpression, type PageHeader, type PresentationalComponent } from '../document';
import { type Size, useExpressionParser } from '../expressions';
import { ContentInsetZero, defined, toNumber } from '../flow';
import { PageHeaderContext, PageHeaderView, pageHeaderContent } from '../headers';
import { useUniqueState } from '../hooks';
import { CopyContext } from '../lists';
import { AbsoluteTransparentFullScreenContainer } from './containers';
import { LumtorPageTestIDs } from './LumtorPageTestIDs';
import type { PageViewProps } from './PageViewProps';

const testIDs = LumtorPageTestIDs.BottomSheet;

const sizeOf = ({ nativeEvent: { layout } }: LayoutChangeEvent): Size => ({
  height: layout.height,
  width: layout.width,
});

const getSheetLabel = (header: PageHeader | undefined) =>
  header && header.type !== 'ZML' && header.title ? removeMarkdownTags(header.title) : undefined;

/** Measures its content invisibly first, so that the sheet opens at its final height. */
export const LumtorPageBottomSheet = ({
  backgroundColor,
  pageData,
  triggerUnavailabilityChangeAnalytics,
}: PageViewProps) => {
  const { onPageDismiss, onZMLAction, parentAnalyticsContexts, presentationMode } =
    usePageContext();
  const insets = useSafeAreaInsets();
  const body = pageData.processedBodyWithExpression;
  const { footer, height: fixedHeight, onDismiss } = pageData.page.presentation ?? {};
  const header = presentationMode === 'MODAL_OVER_CONTEXT' ? undefined : pageData.page.header;

  const [pageSize, setPageSize] = useUniqueState<Size | undefined>(undefined);
  const [bodySize, setBodySize] = useUniqueState<Size | undefined>(undefined);
  const [footerSize, setFooterSize] = useUniqueState<Size | undefined>(undefined);
  const [measuredHeaderHeight, setHeaderHeight] = useState<number>();
  const headerHeight = header ? measuredHeaderHeight : 0;
  const contentOffsetY = useSharedValue(0);

  const sheet = useRef<BottomSheetMethods>(null);
  const isClosing = useRef(false);
  const onSheetAction = useCallback<OnZMLAction>(
    (action, ...analytics) => {
      if (action.actionType === 'CLOSE') {
        // During the closing animation, a double tap would repeat what follows the action.
        if (isClosing.current) return;
        isClosing.current = true;
        sheet.current?.close();
      }
      onZMLAction(action, ...analytics);
    },
    [onZMLAction],
  );
  const onClose = () => {
    if (onDismiss) onZMLAction(onDismiss, parentAnalyticsContexts.current);
    onPageDismiss?.();
  };

  if (isExpression(body.size) || isExpression(body.size?.mainAxis)) {
    throw new Error('Can not have expression in the first element');
  }

  const headerProps = header && {
    contentOffsetY,
    header,
    onHeaderBackButtonPress: () => onPageDismiss?.(),
    onLayoutWithHeight: setHeaderHeight,
    presentationMode,
    safeAreaInsets: ContentInsetZero,
    statusBarSafeAreaCoverBackgroundColor: backgroundColor,
  };
  const headerView = headerProps && <PageHeaderView {...headerProps} />;

  const renderTree = (component: PresentationalComponent, containerSize: Size | undefined) =>
    pageSize &&
    headerHeight !== undefined && (
      <SheetTree
        component={component}
        containerSize={containerSize}
        headerHeight={headerHeight}
        isBody={component === body}
        onZMLAction={onSheetAction}
        pageData={pageData}
        pageSize={pageSize}
        triggerUnavailabilityChangeAnalytics={triggerUnavailabilityChangeAnalytics}
      />
    );

  const measure = (tree: ReactNode, setSize: (size: Size) => void, testID: string) =>
    tree && (
      <View onLayout={(event) => setSize(sizeOf(event))} style={styles.measurer} testID={testID}>
        {tree}
      </View>
    );

  const isBodyMeasured = pageSize !== undefined && bodySize !== undefined;
  const footerHeight = footer ? footerSize?.height : 0;
  const renderSheet = () => {
    if (!isBodyMeasured || footerHeight === undefined) return undefined;
    const chrome = SHEET_HANDLE_HEIGHT + footerHeight + insets.bottom;
    const available = Math.max(pageSize.height - insets.top - chrome, 0);
    const maxHeight = Math.min(toNumber(fixedHeight) || available, available);
    const fillsPage = body.type === 'BLOCK' && body.size?.mainAxis != null;

    return (
      <BottomSheet
        accessibilityLabel={getSheetLabel(pageData.page.header)}
        animateBackdropPresentation={false}
        avoidKeyboard
        keyboardShouldPersistTaps="handled"
        maxHeight={maxHeight + chrome}
        onClose={onClose}
        ref={sheet}
        renderContent={() => (
          <View
            style={{ minHeight: fixedHeight || fillsPage ? maxHeight : 0 }}
            testID={testIDs.Content}
          >
            {headerView}
            {renderTree(body, bodySize)}
          </View>
        )}
        renderFooter={
          footer && footerHeight > 0
            ? () => <View style={{ height: footerHeight }}>{renderTree(footer, footerSize)}</View>
            : undefined
        }
        sizingMode="wrap_content"
      />
    );
  };

  return (
    <PageHeaderContext value={headerProps}>
      <GestureHandlerRootView
        onLayout={(event) => {
          if (event.nativeEvent.layout.width > 0) setPageSize(sizeOf(event));
        }}
        style={styles.page}
        testID={testIDs.PageMeasurer}
      >
        {renderSheet() ?? (
          <>
            <AbsoluteTransparentFullScreenContainer />
            <View aria-hidden style={styles.invisible}>
              <CopyContext value={true}>
                {headerView}
                {measure(renderTree(body, pageSize), setBodySize, testIDs.BodyMeasurer)}
                {footer &&
                  measure(renderTree(footer, pageSize), setFooterSize, testIDs.FooterMeasurer)}
              </CopyContext>
            </View>
          </>
        )}
      </GestureHandlerRootView>
    </PageHeaderContext>
  );
};

interface SheetTreeProps extends Omit<PageViewProps, 'backgroundColor'> {
  component: PresentationalComponent;
  isBody: boolean;
  /** What expressions see as the container. */
  containerSize: Size | undefined;
  pageSize: Size;
  headerHeight: number;
  onZMLAction: OnZMLAction;
}

/** The body or the footer. Neither scrolls by itself: the sheet's content scrolls as a whole. */
const SheetTree = ({
  component,
  containerSize,
  headerHeight,
  isBody,
  pageData: { componentExpressionPaths, internalState },
  pageSize,
  ...props
}: SheetTreeProps) => {
  const { onZMLAction, parsePageExpressionInContext } = usePageContext();
  const container = useMemo(
    () => containerSize && { height: containerSize.height, width: pageSize.width },
    [containerSize, pageSize.width],
  );
  const parsePageExpression = useExpressionParser(
    internalState,
    onZMLAction,
    parsePageExpressionInContext,
    headerHeight,
    container,
  );
  if (!parsePageExpression) return null;

  const fixedHeight = isBody ? undefined : toNumber(component.size?.mainAxis);
  return (
    <View style={{ height: fixedHeight }}>
      <PageTreeView
        {...props}
        componentExpressionPaths={componentExpressionPaths}
        contentInset={
          isBody ? { ...ContentInsetZero, header: pageHeaderContent, top: headerHeight } : undefined
        }
        data={component}
        // Visibility tracking knows one root, and the body is what it is for.
        isRoot={isBody}
        measuredSize={{
          height:
            fixedHeight === undefined
              ? { type: 'UNDEFINED', value: pageSize.height }
              : defined(fixedHeight),
          width: defined(pageSize.width),
        }}
        parsePageExpression={parsePageExpression}
        rootScrollEnabled={false}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  invisible: { ...StyleSheet.absoluteFill, opacity: 0, overflow: 'hidden', pointerEvents: 'none' },
  measurer: { left: 0, position: 'absolute', right: 0, top: 0 },
  page: { flex: 1 },
});
