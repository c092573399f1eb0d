import { StyleSheet, View } from 'react-native';
import { Color } from '../theme';

export const Divider = () => <View style={styles.line} />;

const styles = StyleSheet.create({
  line: { borderTopColor: Color.Grey1, borderTopWidth: 1, width: '100%' },
});
