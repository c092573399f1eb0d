import {
  Body1,
  Color,
  colorWithOpacity,
  Header1,
  ModalHost,
  ScreenFooter,
} from 'lumtor-store-design-system';
import { type PropsWithChildren, type ReactElement, type ReactNode, useState } from 'react';
import { type LayoutChangeEvent, type ListRenderItem, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HEADER_HEIGHT, relativeSize } from './layout';
import { SmallHeader } from './SmallHeader';

/** Fades the small header in over the first 44 points of scrolling, on the UI thread. */
export const useScrollFadingHeaderAnimation = () => {
  const headerOpacity = useSharedValue(0);
  const scrollHandler = useAnimatedScrollHandler(({ contentOffset }) => {
    headerOpacity.set(Math.min(Math.max(contentOffset.y / HEADER_HEIGHT, 0), 1));
  });
  return { headerOpacity, scrollHandler };
};

const useActionFooterHeight = () => {
  const [bottomPadding, setBottomPadding] = useState(0);
  const onFooterViewLayout = ({ nativeEvent }: LayoutChangeEvent) =>
    setBottomPadding(nativeEvent.layout.height);
  return { bottomPadding, onFooterViewLayout };
};

interface ScreenHeadingProps {
  title: string;
  description: string | ReactElement;
}

export const ScreenHeading = ({ description, title }: ScreenHeadingProps) => (
  <View style={styles.heading}>
    <Header1 accessibilityRole="header" style={{ fontSize: relativeSize(28) }}>
      {title}
    </Header1>
    {typeof description === 'string' ? (
      <Body1 style={{ color: Color.Grey3, fontSize: relativeSize(16) }}>{description}</Body1>
    ) : (
      description
    )}
  </View>
);

export const Separator = () => <View style={styles.separator} />;

interface ListScreenProps<Item> extends ScreenHeadingProps, PropsWithChildren {
  items: readonly Item[];
  renderItem: ListRenderItem<Item>;
  /** Scrolls with the rows. */
  listFooter?: ReactElement;
  /** Floats over the bottom of the list. */
  actions?: ReactNode;
  hasOpaqueActions?: boolean;
}

/** A titled list under the transparent navigation header. `children` lie on top, for sheets. */
export const ListScreen = <Item extends { id: string }>({
  actions,
  children,
  description,
  hasOpaqueActions = false,
  items,
  listFooter,
  renderItem,
  title,
}: ListScreenProps<Item>) => {
  const insets = useSafeAreaInsets();
  const { headerOpacity, scrollHandler } = useScrollFadingHeaderAnimation();
  const { bottomPadding, onFooterViewLayout } = useActionFooterHeight();

  return (
    <View style={styles.screen}>
      <ModalHost
        content={
          <>
            <Animated.FlatList
              contentContainerStyle={{ paddingBottom: Math.max(bottomPadding, insets.bottom) }}
              data={items}
              ListFooterComponent={listFooter}
              ListHeaderComponent={
                <View style={styles.listHeader}>
                  <ScreenHeading description={description} title={title} />
                </View>
              }
              onScroll={scrollHandler}
              overScrollMode="never"
              renderItem={renderItem}
              scrollEventThrottle={16}
              showsVerticalScrollIndicator={false}
              style={{ marginTop: insets.top + HEADER_HEIGHT }}
              testID="Delivery.List"
            />
            {actions ? (
              <View
                onLayout={onFooterViewLayout}
                style={[
                  styles.actions,
                  hasOpaqueActions && styles.opaque,
                  { paddingBottom: insets.bottom + 16 },
                ]}
              >
                <ScreenFooter>{actions}</ScreenFooter>
              </View>
            ) : null}
            <SmallHeader opacity={headerOpacity} title={title} />
          </>
        }
      >
        {children}
      </ModalHost>
    </View>
  );
};

const styles = StyleSheet.create({
  actions: {
    backgroundColor: colorWithOpacity(Color.White, 0.95),
    bottom: 0,
    left: 0,
    paddingHorizontal: 32,
    paddingTop: 16,
    position: 'absolute',
    right: 0,
  },
  heading: { gap: 4 },
  listHeader: { paddingBottom: 20, paddingHorizontal: 16, paddingTop: 8 },
  opaque: { backgroundColor: Color.White },
  screen: { backgroundColor: Color.White, flex: 1 },
  separator: { backgroundColor: Color.Grey1, height: 1, marginHorizontal: 8 },
});
