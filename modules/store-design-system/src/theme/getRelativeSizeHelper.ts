import { Dimensions, PixelRatio } from 'react-native';

/** Returns a function that scales lengths from a design frame of the given size to the window. */
export const getRelativeSizeHelper = (designWidth: number, designHeight: number) => {
  const frame = { width: designWidth, height: designHeight };
  return (value: number, dimension: 'width' | 'height' = 'width'): number =>
    PixelRatio.roundToNearestPixel(
      (value * Dimensions.get('window')[dimension]) / frame[dimension],
    );
};
