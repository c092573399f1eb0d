/** Turns a table into a function that returns `undefined` for unknown keys. */
export const createLookup =
  <Table extends object>(table: Table) =>
  (key: string | undefined): Table[keyof Table] | undefined =>
    // Keys come from the server: "constructor" must not resolve to an inherited property.
    key !== undefined && Object.hasOwn(table, key) ? table[key as keyof Table] : undefined;
