/*
 * Renders a list of menu options as full-width rows in a vertical stack, with a thin line between
 * neighbours. Each option's `type` selects the colours of its row, and a press goes straight to
 * the option's own `onPress`. Nothing here closes the sheet, so that is up to the handler.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { Stack, Touchable } from '../layout';
import { BaseText, Color, FontWeight, theme } from '../theme';

/**
 * The values are numbers and `Cancel` is 0, so compare a type explicitly instead of testing
 * whether it is truthy.
 */
export enum MenuOptionType {
  Cancel,
  Destructive,
  Normal,
}

export interface MenuOption {
  title: string;
  type: MenuOptionType;
  onPress: () => void;
  accessibilityHint?: string;
  testID?: string;
}

/**
 * `Partial` makes a lookup possibly undefined, so the row has to cope with a type that has no
 * entry.
 */
const optionColors: Partial<Record<MenuOptionType, { background: string; title: string }>> = {
  [MenuOptionType.Cancel]: { background: Color.Grey1, title: Color.Grey4 },
  [MenuOptionType.Destructive]: { background: Color.White, title: Color.Red1 },
  [MenuOptionType.Normal]: { background: Color.White, title: Color.Grey5 },
};

const titleStyle = theme.customTextStyles(FontWeight.Medium, 17);

const MenuOptionsRow = ({ accessibilityHint, onPress, testID, title, type }: MenuOption) => {
  // Without an entry, the row sets no background and the title keeps the colour of its text style.
  const colors = optionColors[type];
  return (
    <Touchable accessibilityHint={accessibilityHint} accessible onPress={onPress} testID={testID}>
      <View
        style={{ alignItems: 'center', backgroundColor: colors?.background, paddingVertical: 16 }}
      >
        <BaseText style={[titleStyle, colors && { color: colors.title }]}>{title}</BaseText>
      </View>
    </Touchable>
  );
};

interface MenuOptionSheetContentProps {
  /** Put the cancel option last. */
  menuOptions: readonly MenuOption[];
}

/**
 * Three options get two separators. A single option gets none, and an empty list renders an empty
 * stack.
 */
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
