/*
 * Provides the rows and section headings of a list, each closed by a divider that a row can leave
 * out. `ListItem` builds its row first and puts it into a `Touchable` only when there is an
 * `onPress`.
 */
import { StyleSheet, View } from 'react-native';
import { Divider, Icon, Stack, Touchable, type TouchableProps } from '../layout';
import { Subtitle1 } from '../theme';

export const Chevron = ({ color }: { color?: string }) => (
  <Icon iconKey="rightChevron" style={{ height: 16, tintColor: color, width: 16 }} />
);

export interface ListItemProps extends TouchableProps {
  /** Only applies when there is an `onPress`. */
  hasChevron?: boolean;
  chevronColor?: string;
  hasDivider?: boolean;
}

/**
 * What is left in `touchable` reaches the `Touchable` only, so it has no effect on a row without
 * `onPress`. It is spread after `activeOpacity`, and can therefore override the 0.6.
 */
export const ListItem = ({
  children,
  chevronColor,
  hasChevron = true,
  hasDivider = true,
  onPress,
  testID,
  ...touchable
}: ListItemProps) => {
  // The `testID` sits on the row and not on the touchable, so it is found in both forms.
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

/** For web, where the screen's title is the level 1 heading. */
const headingLevel: object = { 'aria-level': 2 };

/** A section heading in a list. */
export const ListItemSeparator = ({ text }: { text: string }) => (
  <>
    <Stack
      alignment="CENTER"
      axis="HORIZONTAL"
      distribution="SPACE_BETWEEN"
      paddingVertical={12}
      spacing={16}
      style={styles.heading}
    >
      <Subtitle1 accessibilityRole="header" {...headingLevel}>
        {text}
      </Subtitle1>
    </Stack>
    <Divider />
  </>
);

/**
 * `content` grows to push the chevron to the end, and shrinks so that long text leaves room for
 * it.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, flexShrink: 1 },
  row: { minHeight: 56 },
  heading: { minHeight: 40 },
});
