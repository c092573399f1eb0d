import { StyleSheet, View } from 'react-native';
import { TouchableOpacity } from 'react-native-gesture-handler';
import { Color, Headline1 } from '../theme';

export interface ImmutableCounterProps {
  quantity: number | string;
  color?: string;
  onPress?: () => void;
}

/** A quantity that can be read but not changed. */
export const ImmutableCounter = ({
  color = Color.Grey3,
  onPress,
  quantity,
}: ImmutableCounterProps) => {
  const pill = (
    <View style={[styles.pill, { borderColor: color }]}>
      <Headline1 style={[styles.quantity, { color }]} testID="Orderline.ImmutableCounterCount">
        {quantity}
      </Headline1>
    </View>
  );
  // A disabled button would still present itself as one.
  if (!onPress) return <View style={styles.box}>{pill}</View>;
  return (
    <TouchableOpacity activeOpacity={0.6} onPress={onPress} style={styles.box}>
      {pill}
    </TouchableOpacity>
  );
};

const styles = StyleSheet.create({
  box: { height: 32, width: 40 },
  pill: {
    alignItems: 'center',
    borderRadius: 43,
    borderWidth: 1,
    flex: 1,
    justifyContent: 'center',
  },
  quantity: { fontSize: 15 },
});
