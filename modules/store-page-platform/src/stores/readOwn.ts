/** Keys come from the server: "constructor" must not find what every object inherits. */
export const readOwn = <Value>(record: Record<string, Value>, key: string): Value | undefined => {
  // Read before asking: MobX then tracks a key that does not exist yet.
  const value = record[key];
  return Object.hasOwn(record, key) ? value : undefined;
};
