import { StyleSheet, type ViewStyle } from 'react-native';
import { createLookup } from './createLookup';

const alignments = { START: 'flex-start', END: 'flex-end', CENTER: 'center' } as const;
const spacings = { SPACE_BETWEEN: 'space-between', SPACE_AROUND: 'space-around' } as const;

export const flexDirectionFromZML = createLookup({
  HORIZONTAL: 'row',
  VERTICAL: 'column',
} as const);

export const crossAxisFromZML = createLookup({
  HORIZONTAL: 'VERTICAL',
  VERTICAL: 'HORIZONTAL',
} as const);

/** Maps to `alignItems`. */
export const flexAlignmentFromZML = createLookup({ ...alignments, FILL: 'stretch' } as const);

/** Maps to `alignContent`. */
export const flexContentAlignmentFromZML = createLookup({
  ...alignments,
  ...spacings,
  FILL: 'stretch',
} as const);

/** Maps to `justifyContent`, which has no stretch: for FILL, `Stack` sizes the children. */
export const flexDistributionFromZML = createLookup({
  ...alignments,
  ...spacings,
  FILL: 'center',
} as const);

export const flexWrapFromZML = createLookup({
  NO_WRAP: 'nowrap',
  WRAP: 'wrap',
  WRAP_REVERSE: 'wrap-reverse',
} as const);

/** The axes on which a ZML view wraps its content instead of filling its parent. */
export const ZMLSizeFlexibility = { None: 0, Width: 1, Height: 2, WidthAndHeight: 3 } as const;
export type ZMLSizeFlexibility = (typeof ZMLSizeFlexibility)[keyof typeof ZMLSizeFlexibility];

// Registered, because react-native-web is slower with inline styles, and every tile has one.
const sizings = StyleSheet.create({
  fill: { width: '100%', height: '100%', flexDirection: 'column' },
  wrapWidth: { width: 'auto', height: '100%', flexDirection: 'row' },
  wrapHeight: { width: '100%', height: 'auto', flexDirection: 'column' },
  wrapBoth: { width: 'auto', height: 'auto', flexDirection: 'column' },
});

const sizingsByFlexibility = new Map<number | undefined, ViewStyle>([
  [ZMLSizeFlexibility.Width, sizings.wrapWidth],
  [ZMLSizeFlexibility.Height, sizings.wrapHeight],
  [ZMLSizeFlexibility.WidthAndHeight, sizings.wrapBoth],
]);

export const sizingFromZML = (flexibility?: number): ViewStyle =>
  sizingsByFlexibility.get(flexibility) ?? sizings.fill;
