/*
 * Wraps the sheet's content in a view that fills the available height.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

export const BottomSheetContentContainer = ({ children }: PropsWithChildren) => (
  <View style={styles.container}>{children}</View>
);

const styles = StyleSheet.create({ container: { flex: 1 } });
