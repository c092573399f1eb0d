import { AnimatedHeaderTitle, Body1, useAccessibilitySettings } from 'lumtor-store-design-system';
import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';

interface HeaderTitleOptions {
  headerTitle: () => ReactNode;
  headerTitleAlign: 'left' | 'center';
}

interface HeaderTitle {
  title: string;
  alignment?: HeaderTitleOptions['headerTitleAlign'];
  /** Fades the header title in as the screen's large title scrolls out of view. */
  isAnimated?: boolean;
  onNavigationSetOptionsRequest: (options: HeaderTitleOptions) => void;
}

/** Sets the navigation header's title. The screen writes its scroll position to `scrollOffset`. */
export const useHeaderTitle = ({
  alignment = 'left',
  isAnimated = true,
  onNavigationSetOptionsRequest,
  title,
}: HeaderTitle): { title: string; scrollOffset?: SharedValue<number> } => {
  const scrollOffset = useSharedValue(0);
  const { isScreenReaderEnabled } = useAccessibilitySettings();

  useEffect(() => {
    onNavigationSetOptionsRequest({
      headerTitle: () =>
        isAnimated ? (
          // Hidden from screen readers, which read the large title.
          <View aria-hidden>
            <AnimatedHeaderTitle scrollOffset={scrollOffset} text={title} />
          </View>
        ) : (
          <Body1 numberOfLines={1}>{title}</Body1>
        ),
      headerTitleAlign: alignment,
    });
  }, [alignment, isAnimated, onNavigationSetOptionsRequest, scrollOffset, title]);

  // With a screen reader the header title never fades in.
  return isAnimated && !isScreenReaderEnabled ? { title, scrollOffset } : { title };
};
