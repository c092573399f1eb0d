export interface ListRow {
  /** Of its items. */
  indices: number[];
  /** Its tallest item. */
  length: number;
  /** The sum of the rows before it. */
  offset: number;
}

export const getListRows = (
  items: readonly { length: number; startsRow: boolean }[],
): ListRow[] => {
  const rows: ListRow[] = [];
  items.forEach(({ length, startsRow }, index) => {
    const row = rows.at(-1);
    if (row && !startsRow) {
      row.indices.push(index);
      row.length = Math.max(row.length, length);
    } else {
      rows.push({ indices: [index], length, offset: row ? row.offset + row.length : 0 });
    }
  });
  return rows;
};
