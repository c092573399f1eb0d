import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { createTextStylesForType, Text, TextType } from '../../../theme';
import { Leaving } from './Leaving';
import { countIn, countOut } from './motions';

interface CounterProps {
  count: number;
  /** The product: a view that turns to another one shows its count without a motion. */
  currentId: string;
  /** How far the numbers slide, in points. */
  animationOffset: number;
  color?: string;
  textType?: string;
  testID?: string;
}

/** The number slides out to the left as it grows, and to the right as it falls. */
export const Counter = ({
  animationOffset,
  color,
  count,
  currentId,
  testID,
  textType = TextType.Header3,
}: CounterProps) => {
  const [shown, setShown] = useState({ count, id: currentId, previous: count, turn: 0 });
  if (shown.count !== count || shown.id !== currentId) {
    const previous = shown.id === currentId ? shown.count : count;
    setShown({ count, id: currentId, previous, turn: shown.turn + 1 });
  }

  const { previous, turn } = shown;
  if (previous === count) {
    return (
      <View style={styles.row}>
        <Text style={{ color }} testID={testID} type={textType}>
          {count}
        </Text>
      </View>
    );
  }
  const side = count > previous ? -animationOffset : animationOffset;
  const text = [createTextStylesForType(textType), { color }];
  return (
    <View style={styles.row}>
      <Leaving key={-turn} motion={countOut(side)}>
        <Text style={{ color }} type={textType}>
          {previous}
        </Text>
      </Leaving>
      <Animated.Text
        allowFontScaling={false}
        key={turn}
        style={[text, countIn(-side)]}
        testID={testID}
      >
        {count}
      </Animated.Text>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { alignItems: 'center', flex: 1, flexDirection: 'row', justifyContent: 'center' },
});
