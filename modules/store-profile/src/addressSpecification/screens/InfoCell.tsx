/*
 * Draws a touchable row with a title above its value and a chevron at the end. Being disabled
 * blocks the press and removes the chevron too, so the row no longer looks as if it opens
 * something. It keeps no state.
 */
import { useLocalization } from 'lumtor-store-core';
import { Body1, Body2, Color, DimmingTouchable, Icon } from 'lumtor-store-design-system';
import { StyleSheet, View } from 'react-native';

export interface InfoCellProps {
  title?: string;
  value?: string;
  /** Limits the lines of the value. */
  numberOfLines?: number;
  disabled?: boolean;
  testID?: string;
  /**
   * Called without the touch event.
   */
  onPress?: () => void;
}

/** A row that shows one detail and opens its editor. */
export const InfoCell = ({
  disabled = false,
  numberOfLines,
  onPress,
  testID,
  title,
  value = '',
}: InfoCellProps) => {
  const { l10n } = useLocalization();
  // The `!!` matters for an empty title: React Native does not accept a bare string inside a
  // `View`, not even ''.
  return (
    <DimmingTouchable
      accessibilityHint={l10n('Profile.ProfileEditingHint.ACCESSIBILITY.HINT')}
      disabled={disabled}
      onPress={() => onPress?.()}
      style={styles.row}
      testID={testID}
    >
      <View style={styles.texts}>
        {!!title && <Body2 style={styles.title}>{title}</Body2>}
        <Body1 numberOfLines={numberOfLines}>{value}</Body1>
      </View>
      {!disabled && <Icon iconKey="rightChevron" style={styles.chevron} />}
    </DimmingTouchable>
  );
};

const styles = StyleSheet.create({
  chevron: { height: 20, tintColor: Color.Grey3, width: 20 },
  row: { alignItems: 'center', flexDirection: 'row', gap: 12, minHeight: 64, paddingVertical: 10 },
  texts: { flex: 1, gap: 2 },
  title: { color: Color.Grey3 },
});
