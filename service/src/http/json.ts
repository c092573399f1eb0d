export function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

/** The first key, at any depth, that is not snake_case. */
export function findCamelCaseKey(value: unknown): string | undefined {
  if (typeof value !== 'object' || value === null) return undefined;
  for (const [key, child] of Object.entries(value)) {
    const found = /[A-Z]/.test(key) ? key : findCamelCaseKey(child);
    if (found !== undefined) return found;
  }
  return undefined;
}

/** Requests use snake_case keys and responses camelCase. Converts the keys at every depth. */
export function toCamelCase(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(toCamelCase);
  if (!isRecord(value)) return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, child]) => [
      key.replace(/_([a-z])/g, (_, letter: string) => letter.toUpperCase()),
      toCamelCase(child),
    ]),
  );
}
