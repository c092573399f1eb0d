import {
  Body1,
  Color,
  DimmingTouchable,
  Icon,
  pressOnSpace,
  Subtitle1,
} from 'lumtor-store-design-system';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

interface OptionRowProps {
  icon: ReactNode;
  title: string;
  isSelected: boolean;
  onPress: () => void;
  testID?: string;
}

/** One row of a single-choice list. */
export const OptionRow = ({ icon, isSelected, onPress, testID, title }: OptionRowProps) => (
  <DimmingTouchable
    accessibilityLabel={title}
    accessibilityRole="radio"
    aria-checked={isSelected}
    onPress={() => onPress()}
    {...pressOnSpace(onPress)}
    style={styles.row}
    testID={testID}
  >
    {icon}
    {isSelected ? (
      <>
        <Subtitle1 style={[styles.title, styles.selected]}>{title}</Subtitle1>
        <Icon iconKey="check" style={styles.check} />
      </>
    ) : (
      <Body1 style={styles.title}>{title}</Body1>
    )}
  </DimmingTouchable>
);

const styles = StyleSheet.create({
  check: { height: 10, tintColor: Color.Green1, width: 14 },
  row: { alignItems: 'center', flexDirection: 'row', gap: 16, minHeight: 56 },
  selected: { color: Color.Green1 },
  title: { flex: 1 },
});
