import {
  AccessibilityOrderItem,
  AccessibilityOrderView,
  ariaProps,
  Color,
  Image,
  imageSource,
  RichText,
  TextType,
} from 'lumtor-store-design-system';
import { useMemo, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import type { DefaultPageHeader, PageHeaderImage } from '../document';
import { toNumber } from '../flow';
import { LumtorPageTestIDs } from '../screens/LumtorPageTestIDs';
import {
  BAR_HEIGHT,
  getCollapseOffset,
  getImageHeight,
  hasNavigationButton,
} from './headerGeometry';
import { NavigationButton } from './NavigationButton';
import { headerStyles, type PageHeaderProps } from './PageHeaderProps';
import { useCollapsingHeader } from './useCollapsingHeader';
import { useHeaderAccessibilityFocusOrder } from './useHeaderAccessibilityFocusOrder';

const ACTIVATE = [{ name: 'activate' }];

/** An image and a large title that scroll away, under a bar that stays. */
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
  const { width } = useWindowDimensions();
  const imageHeight = getImageHeight(image, width);
  const hasStickyBar = hasNavigationButton(presentationMode);
  const { imageStyle, isCollapsed, largeTitleStyle, stickyTitleStyle } = useCollapsingHeader({
    collapseOffset: getCollapseOffset(imageHeight, topInset),
    contentOffsetY,
    hasStickyBar,
    imageHeight,
  });
  const order = useHeaderAccessibilityFocusOrder({
    hasBackButton: hasStickyBar,
    hasZMLButton: Boolean(buttons),
  });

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
      {image && (
        <Animated.View style={[styles.image, imageStyle]}>
          <HeaderImage
            height={imageHeight}
            image={image}
            renderPageComponent={renderPageComponent}
            width={width}
          />
        </Animated.View>
      )}

      <AccessibilityOrderView style={styles.touchThrough}>
        {hasStickyBar && (
          <View style={[styles.bar, isCollapsed && styles.white, { paddingTop: topInset }]}>
            <AccessibilityOrderItem {...order.collapsedHeaderTextRef} style={styles.grow}>
              <View
                {...ariaProps({
                  accessibilityActions: ACTIVATE,
                  accessibilityHint: header.accessibilityHint,
                  accessibilityLabel: header.accessibilityLabel,
                  accessible: true,
                  onAccessibilityAction: onHeaderBackButtonPress,
                })}
                style={styles.barContent}
              >
                <NavigationButton
                  onPress={onHeaderBackButtonPress}
                  presentationMode={presentationMode}
                  style={[styles.button, image && !isCollapsed && styles.white]}
                />
                <Animated.View style={[styles.grow, stickyTitleStyle]}>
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

        {!header.isCollapsed && (
          <Animated.View
            style={[
              styles.largeTitle,
              {
                paddingBottom: toNumber(padding?.bottom) ?? 12,
                paddingLeft: toNumber(padding?.left) ?? 16,
                paddingRight: toNumber(padding?.right) ?? 16,
                paddingTop: titleTop - (hasStickyBar ? barBottom : 0),
              },
              largeTitleStyle,
            ]}
          >
            <AccessibilityOrderItem {...order.expandedHeaderTextRef}>
              <View accessible role={title ? 'heading' : undefined}>
                <RichText markdown={title} numberOfLines={3} textType={TextType.Header1} />
              </View>
            </AccessibilityOrderItem>
          </Animated.View>
        )}
      </AccessibilityOrderView>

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

interface HeaderImageProps extends Pick<PageHeaderProps, 'renderPageComponent'> {
  image: PageHeaderImage;
  height: number;
  width: number;
}

const HeaderImage = ({
  height,
  image: { imageId, overlay },
  renderPageComponent,
  width,
}: HeaderImageProps) => {
  const configuration = useMemo(
    () =>
      ({
        resizeMode: 'cover',
        source: imageSource({ height, source: { id: imageId }, width }),
      }) as const,
    [height, imageId, width],
  );
  const margin = toNumber(overlay?.margin) ?? 0;
  const position =
    overlay?.position === 'BOTTOM'
      ? { bottom: margin }
      : { top: overlay?.position === 'TOP' ? margin : 0 };

  return (
    <>
      <Image imageConfiguration={configuration} style={styles.picture} />
      {overlay?.pageComponent && renderPageComponent && (
        <View style={[styles.overlay, position]}>{renderPageComponent(overlay.pageComponent)}</View>
      )}
    </>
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
  image: {
    left: 0,
    overflow: 'hidden',
    pointerEvents: 'none',
    position: 'absolute',
    right: 0,
    top: 0,
  },
  largeTitle: { pointerEvents: 'none' },
  overlay: { left: 0, position: 'absolute', right: 0 },
  picture: { height: '100%', width: '100%' },
  touchThrough: { pointerEvents: 'box-none' },
  white: { backgroundColor: Color.White },
});
