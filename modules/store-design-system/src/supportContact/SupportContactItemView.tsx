/*
 * Draws a round icon button for a contact channel and reports presses through `onPress`. The
 * item's type picks the icon and a name, and that name serves both as the test ID and as the stem
 * of the localization keys for label and hint.
 */
import {
  type SupportContactItem,
  SupportContactItemType,
  useLocalization,
} from 'lumtor-store-core';
import { StyleSheet, View } from 'react-native';
import { Icon, Touchable } from '../layout';
import { Color } from '../theme';

/**
 * Each type that an item can have needs an entry, or destructuring the lookup throws during
 * render.
 */
const channels = {
  [SupportContactItemType.Email]: { icon: 'mail', name: 'Generic.Contact.EmailButton' },
  [SupportContactItemType.Phone]: { icon: 'phone', name: 'Generic.Contact.PhoneButton' },
  [SupportContactItemType.Whatsapp]: { icon: 'whatsapp', name: 'Generic.Contact.WhatsAppButton' },
} as const;

const variants = {
  red: { background: Color.Red1, icon: Color.White },
  grey: { background: Color.Grey1, icon: Color.Grey4 },
};

interface SupportContactItemViewProps {
  item: Pick<SupportContactItem, 'type'>;
  hasGreyColors?: boolean;
  onPress: () => void;
}

/** A round button for one customer service channel. */
export const SupportContactItemView = ({
  hasGreyColors = false,
  item,
  onPress,
}: SupportContactItemViewProps) => {
  const { l10n } = useLocalization();
  const { icon, name } = channels[item.type];
  const colors = variants[hasGreyColors ? 'grey' : 'red'];
  return (
    <Touchable
      accessibilityHint={l10n(`${name}.ACCESSIBILITY.HINT`)}
      accessibilityLabel={l10n(`${name}.ACCESSIBILITY.LABEL`)}
      accessible
      backgroundColor={colors.background}
      borderRadius={20}
      onPress={onPress}
      testID={name}
    >
      <View style={styles.circle}>
        <Icon iconKey={icon} style={[styles.icon, { tintColor: colors.icon }]} />
      </View>
    </Touchable>
  );
};

/**
 * The circle's 40 less a padding of 8 on both sides leaves exactly 24 for the icon; the button's
 * radius of 20 is half of 40.
 */
const styles = StyleSheet.create({
  circle: { alignItems: 'center', height: 40, justifyContent: 'center', padding: 8, width: 40 },
  icon: { height: 24, width: 24 },
});
