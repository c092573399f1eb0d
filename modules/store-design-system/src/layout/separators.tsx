import { StyleSheet, View } from 'react-native';
import { Color } from '../theme';

export const Divider = () => <View style={styles.line} />;

interface SpacerProps {
  /** In layout points. */
  size: number;
}

export const HorizontalSpacer = ({ size }: SpacerProps) => (
  <View style={{ height: '100%', width: size }} />
);

export const VerticalSpacer = ({ size }: SpacerProps) => (
  <View style={{ height: size, width: '100%' }} />
);

const styles = StyleSheet.create({
  line: { borderTopColor: Color.Grey1, borderTopWidth: 1, width: '100%' },
});
