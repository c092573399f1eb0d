import { Color, Icon, RichText } from 'lumtor-store-design-system';
import { StyleSheet, View } from 'react-native';

export const CheckedTextRow = ({ text }: { text: string }) => (
  <View style={styles.row}>
    <Icon iconKey="check" style={styles.check} />
    <RichText flexShrink={1} markdown={text} />
  </View>
);

const styles = StyleSheet.create({
  check: { height: 10, marginRight: 15, tintColor: Color.Green1, width: 14 },
  row: { alignItems: 'center', flexDirection: 'row', flexGrow: 1 },
});
