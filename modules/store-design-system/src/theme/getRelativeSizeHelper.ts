import { Dimensions, PixelRatio } from 'react-native';

/** Maps lengths that were drawn on a frame of the given size to the current window. */
export const getRelativeSizeHelper = (designWidth: number, designHeight: number) => {
  const frame = { width: designWidth, height: designHeight };
  return (value: number, dimension: 'width' | 'height' = 'width'): number =>
    PixelRatio.roundToNearestPixel(
      (value * Dimensions.get('window')[dimension]) / frame[dimension],
    );
};
