import { StyleSheet, View } from 'react-native';
import type { ContentInset } from './FlowItem';

interface InsetHeaderProps {
  inset: ContentInset;
  /** The distance from the top of the content to the parent. */
  offset?: number;
}

/** Fills the top inset, and scrolls with the content below it. */
export const InsetHeader = ({ inset, offset = 0 }: InsetHeaderProps) =>
  inset.header && (
    <View style={[styles.header, { height: inset.top, top: -offset }]}>{inset.header}</View>
  );

const styles = StyleSheet.create({
  header: { left: 0, pointerEvents: 'none', position: 'absolute', right: 0 },
});
