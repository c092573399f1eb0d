import { useLocalization } from 'lumtor-store-core';
import {
  AccessibilityOrderItem,
  AccessibilityOrderView,
  ariaProps,
  buildAccessibilityLabel,
  Color,
  markupToPlainText,
  RichText,
  TextType,
  useScreenReaderHiddenProps,
} from 'lumtor-store-design-system';
import { useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import type { DefaultPageHeader } from '../document';
import { toNumber } from '../flow';
import { LumtorPageTestIDs } from '../screens/LumtorPageTestIDs';
import {
  BAR_HEIGHT,
  getCollapseOffset,
  getImageHeight,
  hasNavigationButton,
} from './headerGeometry';
import { NavigationButton } from './NavigationButton';
import { LargeTitle } from './PageHeaderContent';
import { headerStyles, type PageHeaderProps } from './PageHeaderProps';
import { useCollapsingHeader } from './useCollapsingHeader';
import { useHeaderAccessibilityFocusOrder } from './useHeaderAccessibilityFocusOrder';

const ACTIVATE = [{ name: 'activate' }];

/** A bar that stays, over the image and the large title of `pageHeaderContent`. */
export const PageDefaultHeaderView = ({
  contentOffsetY,
  header,
  onHeaderBackButtonPress,
  onLayoutWithHeight,
  presentationMode,
  renderPageComponent,
  safeAreaInsets: { top: topInset },
  statusBarSafeAreaCoverBackgroundColor,
}: PageHeaderProps<DefaultPageHeader>) => {
  const { buttons, image, padding, title } = header;
  const { fontScale, width } = useWindowDimensions();
  const imageHeight = getImageHeight(image, width);
  const hasStickyBar = hasNavigationButton(presentationMode);
  const { isCollapsed, stickyTitleStyle } = useCollapsingHeader({
    collapseOffset: getCollapseOffset(imageHeight, topInset),
    contentOffsetY,
  });
  const order = useHeaderAccessibilityFocusOrder({
    hasBackButton: hasStickyBar,
    hasZMLButton: Boolean(buttons),
  });

  // While a screen reader runs, the bar is one button with the title as its name.
  const { l10n } = useLocalization();
  const barPartProps = useScreenReaderHiddenProps();
  const action = presentationMode === 'NAVIGATION_STACK' ? 'Back' : 'CloseScreen';
  const barLabel = buildAccessibilityLabel([
    l10n(`Generic.Action.${action}.ACCESSIBILITY.LABEL`),
    markupToPlainText(title ?? ''),
  ]);

  const [isReady, setIsReady] = useState(false);
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    onLayoutWithHeight(nativeEvent.layout.height);
    setIsReady(true);
  };

  // The title starts below the image, or else below where the bar is or would be.
  const barBottom = topInset + BAR_HEIGHT;
  const titleTop = image
    ? imageHeight + (toNumber(padding?.top) ?? 24)
    : barBottom + (toNumber(padding?.top) ?? 0);

  return (
    <View
      onLayout={onLayout}
      style={[
        headerStyles.container,
        styles.touchThrough,
        { minHeight: imageHeight, opacity: isReady ? 1 : 0 },
      ]}
      testID={LumtorPageTestIDs.Header.Container}
    >
      <AccessibilityOrderView style={styles.touchThrough}>
        {hasStickyBar && (
          <View style={[styles.bar, isCollapsed && styles.white, { paddingTop: topInset }]}>
            <AccessibilityOrderItem {...order.collapsedHeaderTextRef} style={styles.grow}>
              <View
                {...ariaProps({
                  accessibilityActions: ACTIVATE,
                  accessibilityHint: header.accessibilityHint,
                  accessibilityLabel: header.accessibilityLabel || (barPartProps && barLabel),
                  accessibilityRole: barPartProps && 'button',
                  accessible: true,
                  onAccessibilityAction: onHeaderBackButtonPress,
                })}
                style={styles.barContent}
              >
                <NavigationButton
                  {...barPartProps}
                  onPress={onHeaderBackButtonPress}
                  presentationMode={presentationMode}
                  style={[styles.button, image && !isCollapsed && styles.white]}
                />
                <Animated.View {...barPartProps} style={[styles.grow, stickyTitleStyle]}>
                  <RichText markdown={title} numberOfLines={1} textType={TextType.Headline1} />
                </Animated.View>
              </View>
            </AccessibilityOrderItem>
            {buttons && (
              <AccessibilityOrderItem {...order.zmlButtonRef} style={styles.buttons}>
                {renderPageComponent?.(buttons)}
              </AccessibilityOrderItem>
            )}
          </View>
        )}
      </AccessibilityOrderView>

      {!header.isCollapsed && (
        <LargeTitleSpace
          header={header}
          key={JSON.stringify([title, padding, width, fontScale])}
          marginTop={titleTop - (hasStickyBar ? barBottom : 0)}
        />
      )}

      {isCollapsed && !hasStickyBar && (
        <View
          style={[
            headerStyles.container,
            { backgroundColor: statusBarSafeAreaCoverBackgroundColor, height: topInset },
          ]}
        />
      )}
    </View>
  );
};

interface LargeTitleSpaceProps {
  header: DefaultPageHeader;
  marginTop: number;
}

/** Measures the title, and keeps that room for the visible one, which the page's body renders. */
const LargeTitleSpace = ({ header, marginTop }: LargeTitleSpaceProps) => {
  const [height, setHeight] = useState<number>();
  if (height !== undefined) return <View style={{ height, marginTop, pointerEvents: 'none' }} />;
  return (
    <View
      aria-hidden
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={[styles.measured, { marginTop }]}
    >
      <LargeTitle header={header} />
    </View>
  );
};

const styles = StyleSheet.create({
  bar: { alignItems: 'center', flexDirection: 'row', paddingLeft: 12, zIndex: 1 },
  barContent: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 8,
    minHeight: BAR_HEIGHT,
    paddingRight: 12,
  },
  button: { borderRadius: 20, height: 40, width: 40 },
  buttons: { maxWidth: '70%', overflow: 'hidden' },
  grow: { flex: 1 },
  measured: { opacity: 0, pointerEvents: 'none' },
  touchThrough: { pointerEvents: 'box-none' },
  white: { backgroundColor: Color.White },
});
