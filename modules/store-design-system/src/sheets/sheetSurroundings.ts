import type { ViewStyle } from 'react-native';

/** Of the area in which a sheet slides up and down. */
export const sheetSurroundings: ViewStyle = {};
