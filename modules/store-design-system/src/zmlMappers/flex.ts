import type { ViewStyle } from 'react-native';
import { createLookup } from './createLookup';

const places = { START: 'flex-start', END: 'flex-end', CENTER: 'center' } as const;
const gaps = { SPACE_BETWEEN: 'space-between', SPACE_AROUND: 'space-around' } as const;

export const flexDirectionFromZML = createLookup({
  HORIZONTAL: 'row',
  VERTICAL: 'column',
} as const);

export const crossAxisFromZML = createLookup({
  HORIZONTAL: 'VERTICAL',
  VERTICAL: 'HORIZONTAL',
} as const);

/** Across the axis. */
export const flexAlignmentFromZML = createLookup({ ...places, FILL: 'stretch' } as const);

/** Of wrapped lines. */
export const flexContentAlignmentFromZML = createLookup({
  ...places,
  ...gaps,
  FILL: 'stretch',
} as const);

/** Along the axis, where nothing stretches: to fill it, each child takes an equal share. */
export const flexDistributionFromZML = createLookup({
  ...places,
  ...gaps,
  FILL: 'center',
} as const);

export const flexWrapFromZML = createLookup({
  NO_WRAP: 'nowrap',
  WRAP: 'wrap',
  WRAP_REVERSE: 'wrap-reverse',
} as const);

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
