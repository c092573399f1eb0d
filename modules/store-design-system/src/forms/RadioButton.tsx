import { StyleSheet, View } from 'react-native';
import { useScreenReaderHiddenProps } from '../accessibility';
import { DimmingTouchable } from '../buttons';
import { ActivityIndicator } from '../screenHooks';
import { Color } from '../theme';
import { radioA11yProps } from './inputProps';

export interface RadioButtonProps<Value> {
  status: 'checked' | 'loading' | 'unchecked';
  color?: string;
  uncheckedColor?: string;
  /** Passed to `onPress`. */
  value?: Value;
  onPress?: (value: Value) => void;
  /** Web only, for a radio button whose enclosing row has no label of its own. */
  accessibilityLabel?: string;
  testID?: string;
}

const hitSlop = { bottom: 10, left: 10, right: 10, top: 10 };

export const RadioButton = <Value,>(props: RadioButtonProps<Value>) => {
  const { color = Color.Green1, status, uncheckedColor = Color.Grey3 } = props;
  // `value` is only undefined for callers whose `onPress` takes no argument.
  const onPress = () => props.onPress?.(props.value as Value);
  return (
    <DimmingTouchable
      accessibilityLabel={props.accessibilityLabel}
      {...radioA11yProps(status, onPress)}
      {...useScreenReaderHiddenProps()}
      hitSlop={hitSlop}
      onPress={onPress}
      style={styles.box}
      testID={props.testID}
    >
      {status === 'checked' && (
        <View style={[styles.ring, { borderColor: color }]} testID="RadioButton.Checked">
          <View style={[styles.dot, { backgroundColor: color }]} />
        </View>
      )}
      {status === 'unchecked' && (
        <View
          style={[styles.ring, { borderColor: uncheckedColor }]}
          testID="RadioButton.Unchecked"
        />
      )}
      {status === 'loading' && (
        <ActivityIndicator color={Color.Grey3} testID="RadioButton.Loading" />
      )}
    </DimmingTouchable>
  );
};

const styles = StyleSheet.create({
  box: { alignItems: 'center', height: 18, justifyContent: 'center', width: 18 },
  dot: { borderRadius: 5, height: 10, width: 10 },
  ring: {
    alignItems: 'center',
    borderRadius: 9,
    borderWidth: 2,
    height: 18,
    justifyContent: 'center',
    width: 18,
  },
});
