import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { Color, colorWithOpacity } from '../../../theme';
import { type LayoutSize, useLayoutSize } from '../useLayoutSize';

interface Props extends PropsWithChildren {
  lineWidth?: number;
}

/** The line's length relative to the content's width. */
const lineRatio = 1.15;

const lineStyle = ({ height, width }: LayoutSize, lineWidth: number) => {
  const length = width * lineRatio;
  return {
    height: lineWidth,
    transform: [{ rotate: `${-Math.atan(height / length)}rad` }, { translateX: -2 }],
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
