const pairs = (key: string, value: unknown): [key: string, text: string][] => {
  if (value === undefined) return [];
  if (value === null) return [[key, '']];
  if (Array.isArray(value)) return value.flatMap((element) => pairs(key, element));
  if (typeof value !== 'object') return [[key, String(value)]];
  return Object.entries(value).flatMap(([inner, member]) => pairs(`${key}[${inner}]`, member));
};

/** A list repeats its key, a record gives bracketed keys, an absent value leaves nothing. */
export const queryText = (query: object): string =>
  Object.entries(query)
    .flatMap(([key, value]) => pairs(key, value))
    .map((pair) => pair.map(encodeURIComponent).join('='))
    .join('&');
