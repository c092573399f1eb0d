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
  /** Lets the header's title appear as the screen's own large one scrolls away. */
  isAnimated?: boolean;
  onNavigationSetOptionsRequest: (options: HeaderTitleOptions) => void;
}

/** Puts a title into the navigation header; the screen writes how far it is scrolled. */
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
          // A screen reader has read it as the large title.
          <View aria-hidden>
            <AnimatedHeaderTitle scrollOffset={scrollOffset} text={title} />
          </View>
        ) : (
          <Body1 numberOfLines={1}>{title}</Body1>
        ),
      headerTitleAlign: alignment,
    });
  }, [alignment, isAnimated, onNavigationSetOptionsRequest, scrollOffset, title]);

  // For a screen reader the large title stays the only one.
  return isAnimated && !isScreenReaderEnabled ? { title, scrollOffset } : { title };
};
