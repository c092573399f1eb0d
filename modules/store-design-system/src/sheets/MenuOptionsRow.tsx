/*
 * Renders one menu option as a touchable row with a centred title, coloured by the option's
 * `type`. The press handler, hint and test ID go to the `Touchable` unchanged.
 */
import { View } from 'react-native';
import { Touchable } from '../layout';
import { BaseText, Color, FontWeight, theme } from '../theme';
import { type MenuOption, MenuOptionType } from './MenuOption';

/**
 * A new type compiles without an entry here, since the record is `Partial`.
 */
const looks: Partial<Record<MenuOptionType, { background: string; title: string }>> = {
  [MenuOptionType.Cancel]: { background: Color.Grey1, title: Color.Grey4 },
  [MenuOptionType.Destructive]: { background: Color.White, title: Color.Red1 },
  [MenuOptionType.Normal]: { background: Color.White, title: Color.Grey5 },
};

const titleStyle = theme.customTextStyles(FontWeight.Medium, 17);

export const MenuOptionsRow = ({ accessibilityHint, onPress, testID, title, type }: MenuOption) => {
  // May be undefined, in which case the row sets neither a background nor a title colour.
  const look = looks[type];
  return (
    <Touchable accessibilityHint={accessibilityHint} accessible onPress={onPress} testID={testID}>
      <View
        style={{ alignItems: 'center', backgroundColor: look?.background, paddingVertical: 16 }}
      >
        <BaseText style={[titleStyle, look && { color: look.title }]}>{title}</BaseText>
      </View>
    </Touchable>
  );
};
