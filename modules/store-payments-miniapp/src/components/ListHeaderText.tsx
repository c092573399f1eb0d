import { Color, Header3 } from 'lumtor-store-design-system';
import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';

export const ListHeaderText = ({ children }: PropsWithChildren) => (
  <Header3 accessibilityRole="header" style={styles.header}>
    {children}
  </Header3>
);

const styles = StyleSheet.create({
  header: { color: Color.Grey5, paddingBottom: 4, paddingTop: 24 },
});
