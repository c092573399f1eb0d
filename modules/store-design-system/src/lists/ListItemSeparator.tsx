import { StyleSheet } from 'react-native';
import { Divider, Stack } from '../layout';
import { Subtitle1 } from '../theme';

/** The heading of the rows below it. */
export const ListItemSeparator = ({ text }: { text: string }) => (
  <>
    <Stack
      alignment="CENTER"
      axis="HORIZONTAL"
      distribution="SPACE_BETWEEN"
      paddingVertical={12}
      spacing={16}
      style={styles.row}
    >
      <Subtitle1 accessibilityRole="header">{text}</Subtitle1>
    </Stack>
    <Divider />
  </>
);

const styles = StyleSheet.create({ row: { minHeight: 40 } });
