import { ValidationStatus } from 'lumtor-store-core';
import { type AccessibilityProps, StyleSheet, View } from 'react-native';
import { ariaProps, getAccessibilityProps, useScreenReaderHiddenProps } from '../accessibility';
import { DimmingTouchable } from '../buttons';
import { Icon, Stack } from '../layout';
import { Pressable } from '../press';
import { Body1, Color } from '../theme';
import { pressOnSpace, useLiveRegion } from './inputProps';

export interface CheckboxProps extends AccessibilityProps {
  /** Controlled: toggle it in `onPress`. */
  isChecked?: boolean;
  label?: string;
  status?: ValidationStatus;
  /** Gap between the box and its label. */
  spacing?: number;
  color?: string;
  onPress?: () => void;
  testID?: string;
}

const hitSlop = { bottom: 10, left: 10, right: 8, top: 10 };

export const Checkbox = ({
  color,
  isChecked = false,
  label,
  onPress,
  spacing = 16,
  status,
  testID = 'Checkbox',
  ...props
}: CheckboxProps) => {
  const isInvalid = status === ValidationStatus.Invalid;
  // The error is only visible as a colour.
  useLiveRegion(isInvalid ? label : undefined);
  const checkedColor = isChecked ? (color ?? Color.Green1) : Color.Grey3;
  const boxColor = isInvalid ? Color.Red1 : checkedColor;

  return (
    <Stack alignment="CENTER" axis="HORIZONTAL" spacing={spacing}>
      <DimmingTouchable
        {...useScreenReaderHiddenProps()}
        // The label is the accessibility element and the tab stop for both.
        accessibilityRole="none"
        accessible={false}
        focusable={false}
        hitSlop={hitSlop}
        onPress={onPress}
        style={[styles.box, { borderColor: boxColor }, isChecked && { backgroundColor: boxColor }]}
        testID={`${testID}.Icon`}
      >
        {isChecked && <Icon iconKey="check" style={styles.check} />}
      </DimmingTouchable>
      <Pressable
        {...ariaProps({
          accessibilityRole: 'checkbox',
          accessibilityState: { checked: isChecked },
          ...getAccessibilityProps(props),
        })}
        {...pressOnSpace(onPress)}
        onPress={onPress}
        style={styles.label}
        testID={`${testID}.Label`}
      >
        <View style={styles.label}>
          <Body1 style={{ color: isInvalid ? Color.Red1 : (color ?? Color.Grey4) }}>{label}</Body1>
        </View>
      </Pressable>
    </Stack>
  );
};

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    borderRadius: 2,
    borderWidth: 2,
    height: 18,
    justifyContent: 'center',
    width: 18,
  },
  check: { height: 14, width: 14 },
  label: { flex: 1 },
});
