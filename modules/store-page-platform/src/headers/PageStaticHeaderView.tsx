import {
  AccessibilityOrderItem,
  AccessibilityOrderView,
  ariaProps,
  Color,
  RichText,
  TextType,
  ZMLColorFormatter,
} from 'lumtor-store-design-system';
import { StyleSheet, View } from 'react-native';
import type { StaticPageHeader } from '../document';
import { LumtorPageTestIDs } from '../screens/LumtorPageTestIDs';
import { BAR_HEIGHT, hasNavigationButton } from './headerGeometry';
import { NavigationButton } from './NavigationButton';
import { headerStyles, type PageHeaderProps } from './PageHeaderProps';
import { useHeaderAccessibilityFocusOrder } from './useHeaderAccessibilityFocusOrder';

export const PageStaticHeaderView = ({
  header: { accessibilityHint, accessibilityLabel, backgroundColor, title },
  onHeaderBackButtonPress,
  onLayoutWithHeight,
  presentationMode,
  safeAreaInsets,
}: PageHeaderProps<StaticPageHeader>) => {
  const hasBackButton = hasNavigationButton(presentationMode);
  const order = useHeaderAccessibilityFocusOrder({ hasBackButton, hasZMLButton: false });

  return (
    <View
      onLayout={({ nativeEvent }) => onLayoutWithHeight(nativeEvent.layout.height)}
      style={[
        headerStyles.container,
        {
          backgroundColor: ZMLColorFormatter(backgroundColor) ?? Color.White,
          paddingTop: safeAreaInsets.top,
        },
      ]}
      testID={LumtorPageTestIDs.Header.Container}
    >
      <AccessibilityOrderView style={styles.bar}>
        {hasBackButton && (
          <AccessibilityOrderItem {...order.backButtonRef}>
            <NavigationButton
              onPress={onHeaderBackButtonPress}
              presentationMode={presentationMode}
            />
          </AccessibilityOrderItem>
        )}
        <AccessibilityOrderItem {...order.collapsedHeaderTextRef} style={styles.title}>
          <View
            {...ariaProps({
              accessibilityHint,
              accessibilityLabel,
              accessibilityRole: title || accessibilityLabel ? 'header' : undefined,
              accessible: true,
            })}
            onAccessibilityTap={hasBackButton ? onHeaderBackButtonPress : undefined}
          >
            <RichText markdown={title} numberOfLines={1} textType={TextType.Headline1} />
          </View>
        </AccessibilityOrderItem>
      </AccessibilityOrderView>
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 8,
    minHeight: BAR_HEIGHT,
    paddingHorizontal: 12,
  },
  title: { flex: 1 },
});
