import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { Stack } from '../layout';
import { Color } from '../theme';
import type { MenuOption } from './MenuOption';
import { MenuOptionsRow } from './MenuOptionsRow';

interface MenuOptionSheetContentProps {
  /** An option that cancels comes last. */
  menuOptions: readonly MenuOption[];
}

export const MenuOptionSheetContent = ({ menuOptions }: MenuOptionSheetContentProps) => (
  <Stack alignment="FILL" axis="VERTICAL">
    {menuOptions.map((option, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: two options may share a title
      <Fragment key={index}>
        <MenuOptionsRow {...option} />
        {index < menuOptions.length - 1 && <View style={styles.separator} />}
      </Fragment>
    ))}
  </Stack>
);

const styles = StyleSheet.create({
  separator: { backgroundColor: Color.Grey1, flexGrow: 1, height: 1, marginHorizontal: 16 },
});
