/** A table of what the markup's words stand for. A word that the table lacks gives nothing. */
export const lookUp =
  <Table extends object>(table: Table) =>
  (word: string | undefined): Table[keyof Table] | undefined =>
    // Words come from documents: "constructor" must not find what every object inherits.
    word !== undefined && Object.hasOwn(table, word) ? table[word as keyof Table] : undefined;
