import { StyleSheet } from 'react-native';
import { Divider, Stack } from '../layout';
import { Subtitle1 } from '../theme';

/** For the browser: the screen's title is the first heading. */
const secondLevel: object = { 'aria-level': 2 };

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
      <Subtitle1 accessibilityRole="header" {...secondLevel}>
        {text}
      </Subtitle1>
    </Stack>
    <Divider />
  </>
);

const styles = StyleSheet.create({ row: { minHeight: 40 } });
