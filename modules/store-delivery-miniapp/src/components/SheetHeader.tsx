import { useInitialA11yFocus } from 'lumtor-store-app-kit';
import { Header3 } from 'lumtor-store-design-system';
import type { ComponentRef } from 'react';
import { StyleSheet, View } from 'react-native';

/** Render it inside a screen, whose focus it follows. */
export const SheetHeader = ({ title }: { title: string }) => {
  const ref = useInitialA11yFocus<ComponentRef<typeof View>>();
  return (
    <View accessibilityRole="header" accessible ref={ref} style={styles.header}>
      <Header3>{title}</Header3>
    </View>
  );
};

const styles = StyleSheet.create({ header: { paddingBottom: 16, paddingHorizontal: 16 } });
