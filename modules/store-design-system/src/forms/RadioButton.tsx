import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { DimmingTouchable } from '../buttons';
import { Color } from '../theme';
import { radioSpeech } from './radioSpeech';

export interface RadioButtonProps<Value> {
  status: 'checked' | 'loading' | 'unchecked';
  color?: string;
  uncheckedColor?: string;
  /** Handed back on every press. */
  value?: Value;
  onPress?: (value: Value) => void;
  /** Needed only where no row speaks for the option. */
  accessibilityLabel?: string;
  testID?: string;
}

const reach = { bottom: 10, left: 10, right: 10, top: 10 };

export const RadioButton = <Value,>(props: RadioButtonProps<Value>) => {
  const { color, status, uncheckedColor } = props;
  // Whoever gives no value expects none.
  const press = () => props.onPress?.(props.value as Value);
  return (
    <DimmingTouchable
      {...radioSpeech(status, press)}
      accessibilityLabel={props.accessibilityLabel}
      hitSlop={reach}
      onPress={press}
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
