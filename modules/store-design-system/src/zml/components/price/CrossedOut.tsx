import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { Color, colorWithOpacity } from '../../../theme';
import { type LayoutSize, useLayoutSize } from '../useLayoutSize';

interface Props extends PropsWithChildren {
  lineWidth?: number;
}

/** The line's length relative to the content's width. */
const PROMOTIONAL_PRICE_STRIKETHROUGH_RATIO = 1.15;

const lineStyle = ({ height, width }: LayoutSize, lineWidth: number) => {
  const length = width * PROMOTIONAL_PRICE_STRIKETHROUGH_RATIO;
  // Content without a size has no angle, and "NaNrad" is not a valid rotation.
  const rotate = length === 0 ? '24deg' : `${-Math.atan(height / length)}rad`;
  return {
    height: lineWidth,
    transform: [{ rotate }, { translateX: -2 }],
    width: length,
  };
};

/** Strikes its children through, from bottom left to top right. */
export const CrossedOut = ({ children, lineWidth = 3 }: Props) => {
  const [size, onLayout] = useLayoutSize();
  return (
    <>
      <View onLayout={onLayout} style={styles.content}>
        {children}
      </View>
      {size && <View style={[styles.line, lineStyle(size, lineWidth)]} />}
    </>
  );
};

const styles = StyleSheet.create({
  content: { flexDirection: 'row', gap: 6 },
  line: {
    alignSelf: 'center',
    backgroundColor: colorWithOpacity(Color.Grey2, 0.5),
    borderRadius: 2,
    left: 0,
    position: 'absolute',
  },
});
