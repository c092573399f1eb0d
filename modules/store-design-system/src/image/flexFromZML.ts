import { lookUp } from './lookUp';

const places = { START: 'flex-start', END: 'flex-end', CENTER: 'center' } as const;
const gaps = { SPACE_BETWEEN: 'space-between', SPACE_AROUND: 'space-around' } as const;

export const flexDirectionFromZML = lookUp({ HORIZONTAL: 'row', VERTICAL: 'column' } as const);

export const crossAxisFromZML = lookUp({
  HORIZONTAL: 'VERTICAL',
  VERTICAL: 'HORIZONTAL',
} as const);

/** Across the axis. */
export const flexAlignmentFromZML = lookUp({ ...places, FILL: 'stretch' } as const);

/** Of wrapped lines. */
export const flexContentAlignmentFromZML = lookUp({
  ...places,
  ...gaps,
  FILL: 'stretch',
} as const);

/** Along the axis, where nothing stretches: to fill it, each child takes an equal share. */
export const flexDistributionFromZML = lookUp({ ...places, ...gaps, FILL: 'center' } as const);

export const flexWrapFromZML = lookUp({
  NO_WRAP: 'nowrap',
  WRAP: 'wrap',
  WRAP_REVERSE: 'wrap-reverse',
} as const);
