import type { ItemAxisSizes } from './ListProps';

export interface ListRow {
  /** Of its items. */
  indices: number[];
  /** Its tallest item. */
  length: number;
  /** The sum of the rows before it. */
  offset: number;
}

/** The same slack as FlashList's grid, so that both lists break rows at the same items. */
const TOLERANCE = 0.9;

/** Fills rows of `capacity` from the start. With a capacity of 0, each item gets its own row. */
export const packRows = (sizes: readonly ItemAxisSizes[], capacity: number): ListRow[] => {
  const rows: ListRow[] = [];
  let filled = 0;
  sizes.forEach(({ crossAxis, mainAxis }, index) => {
    const row = rows.at(-1);
    if (row && capacity > 0 && filled + crossAxis <= capacity + TOLERANCE) {
      row.indices.push(index);
      row.length = Math.max(row.length, mainAxis);
      filled += crossAxis;
    } else {
      rows.push({ indices: [index], length: mainAxis, offset: row ? row.offset + row.length : 0 });
      filled = crossAxis;
    }
  });
  return rows;
};
