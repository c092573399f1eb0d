import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { createTextStylesForType, Text, TextType } from '../../../theme';
import { countIn, countOut, ExitingView } from './animations';

interface CounterProps {
  count: number;
  /** The product id. When it changes, the count is replaced without animation. */
  currentId: string;
  /** How far the numbers slide, in points. */
  animationOffset: number;
  color?: string;
  textType?: string;
  testID?: string;
}

/** The old count slides out to the left on an increase, and to the right on a decrease. */
export const Counter = ({
  animationOffset,
  color,
  count,
  currentId,
  testID,
  textType = TextType.Header3,
}: CounterProps) => {
  const [shown, setShown] = useState({ count, id: currentId, previous: count, revision: 0 });
  if (shown.count !== count || shown.id !== currentId) {
    const previous = shown.id === currentId ? shown.count : count;
    setShown({ count, id: currentId, previous, revision: shown.revision + 1 });
  }

  const { previous, revision } = shown;
  if (previous === count) {
    return (
      <View style={styles.row}>
        <Text style={{ color }} testID={testID} type={textType}>
          {count}
        </Text>
      </View>
    );
  }
  const offset = count > previous ? -animationOffset : animationOffset;
  const text = [createTextStylesForType(textType), { color }];
  return (
    <View style={styles.row}>
      <ExitingView key={-revision} animation={countOut(offset)}>
        <Text style={{ color }} type={textType}>
          {previous}
        </Text>
      </ExitingView>
      <Animated.Text
        allowFontScaling={false}
        key={revision}
        style={[text, countIn(-offset)]}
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
