import { StyleSheet, View } from 'react-native';
import { Divider, Stack, Touchable, type TouchableProps } from '../layout';
import { Chevron } from './Chevron';

export interface ListItemProps extends TouchableProps {
  /** Only a row that can be pressed has one. */
  hasChevron?: boolean;
  chevronColor?: string;
  hasDivider?: boolean;
}

export const ListItem = ({
  children,
  chevronColor,
  hasChevron = true,
  hasDivider = true,
  onPress,
  testID,
  ...touchable
}: ListItemProps) => {
  const row = (
    <Stack
      alignment="CENTER"
      axis="HORIZONTAL"
      distribution="SPACE_BETWEEN"
      paddingVertical={12}
      spacing={16}
      style={styles.row}
      testID={testID}
    >
      <View style={styles.content}>{children}</View>
      {onPress && hasChevron && <Chevron color={chevronColor} />}
    </Stack>
  );
  return (
    <>
      {onPress ? (
        <Touchable activeOpacity={0.6} {...touchable} onPress={onPress}>
          {row}
        </Touchable>
      ) : (
        row
      )}
      {hasDivider && <Divider />}
    </>
  );
};

const styles = StyleSheet.create({
  content: { flexGrow: 1, flexShrink: 1 },
  row: { minHeight: 56 },
});
