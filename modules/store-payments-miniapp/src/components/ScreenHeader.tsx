import { useInitialA11yFocus } from 'lumtor-store-app-kit';
import { Header1, Stack, type StackAlignment } from 'lumtor-store-design-system';
import type { PropsWithChildren } from 'react';
import { type Text, View } from 'react-native';

interface ScreenHeaderProps extends PropsWithChildren {
  title: string;
  alignment?: StackAlignment;
  /** Between the title and the children. */
  spacing?: number;
  marginBottom?: number;
}

/** A screen's large title. It takes the screen reader's focus whenever its screen is focused. */
export const ScreenHeader = ({
  alignment,
  children,
  marginBottom,
  spacing,
  title,
}: ScreenHeaderProps) => {
  const titleRef = useInitialA11yFocus<Text>();

  return (
    <Stack alignment={alignment} axis="VERTICAL">
      <Header1
        accessibilityRole="header"
        ref={titleRef}
        style={alignment === 'CENTER' && { textAlign: 'center' }}
      >
        {title}
      </Header1>
      {!!spacing && <View style={{ height: spacing }} />}
      {children}
      {!!marginBottom && <View style={{ height: marginBottom }} />}
    </Stack>
  );
};
