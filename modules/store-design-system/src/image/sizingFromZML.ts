import type { ViewStyle } from 'react-native';

/** The directions in which a markup view may take its size from its content. */
export const ZMLSizeFlexibility = { None: 0, Width: 1, Height: 2, WidthAndHeight: 3 } as const;
export type ZMLSizeFlexibility = (typeof ZMLSizeFlexibility)[keyof typeof ZMLSizeFlexibility];

const fixed: ViewStyle = { width: '100%', height: '100%', flexDirection: 'column' };
const sizings = new Map<number | undefined, ViewStyle>([
  [ZMLSizeFlexibility.Width, { width: 'auto', height: '100%', flexDirection: 'row' }],
  [ZMLSizeFlexibility.Height, { width: '100%', height: 'auto', flexDirection: 'column' }],
  [ZMLSizeFlexibility.WidthAndHeight, { width: 'auto', height: 'auto', flexDirection: 'column' }],
]);

export const sizingFromZML = (flexibility?: number): ViewStyle => sizings.get(flexibility) ?? fixed;
