/*
 * Shows a quantity in an outlined pill, with one colour for both border and text. The pill becomes
 * pressable only when there is an `onPress`.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '../layout';
import { Color, Headline1 } from '../theme';

interface ImmutableCounterProps {
  quantity: number | string;
  color?: string;
  onPress?: () => void;
}

/** A read-only quantity badge. */
export const ImmutableCounter = ({
  color = Color.Grey3,
  onPress,
  quantity,
}: ImmutableCounterProps) => {
  // Built once, so that it looks the same with and without the touchable around it.
  const pill = (
    <View style={[styles.pill, { borderColor: color }]}>
      <Headline1 style={[styles.quantity, { color }]} testID="Orderline.ImmutableCounterCount">
        {quantity}
      </Headline1>
    </View>
  );
  return (
    <View style={styles.box}>
      {/* A disabled `Touchable` would still be announced as a button. */}
      {onPress ? (
        <Touchable activeOpacity={0.6} onPress={onPress}>
          {pill}
        </Touchable>
      ) : (
        pill
      )}
    </View>
  );
};

/**
 * The radius is more than half the height of 32, which makes the ends fully round.
 */
const styles = StyleSheet.create({
  box: { width: 40 },
  pill: {
    alignItems: 'center',
    borderRadius: 43,
    borderWidth: 1,
    height: 32,
    justifyContent: 'center',
  },
  quantity: { fontSize: 15 },
});
