const httpsUrl = /^https:\/\/[^\s/]/i;
const loopbackUrl = /^http:\/\/(localhost|127(\.\d{1,3}){3}|\[::1\])(:\d+)?(\/|$)/i;

/** Whether the session token may be sent to this base URL. */
export const isSecureBaseUrl = (url: string): boolean =>
  httpsUrl.test(url) || loopbackUrl.test(url);

/**
 * Replaces each "%s" with a URL-encoded value, so that an id from a deep link cannot redirect an
 * authenticated request to another endpoint. The REST client refuses "." and "..".
 */
export const format = (template: string, ...values: (string | number)[]): string => {
  let next = 0;
  return template.replace(/%s/g, (placeholder) => {
    const value = values[next++];
    return value === undefined ? placeholder : encodeURIComponent(value);
  });
};

const toPairs = (key: string, value: unknown): [key: string, value: string][] => {
  if (value === undefined) return [];
  if (value === null) return [[key, '']];
  if (Array.isArray(value)) return value.flatMap((element) => toPairs(key, element));
  if (typeof value !== 'object') return [[key, String(value)]];
  return Object.entries(value).flatMap(([inner, member]) => toPairs(`${key}[${inner}]`, member));
};

/** Arrays repeat their key (a=1&a=2), objects use brackets (a[b]=1), undefined is omitted. */
export const serializeQuery = (query: object): string =>
  Object.entries(query)
    .flatMap(([key, value]) => toPairs(key, value))
    .map((pair) => pair.map(encodeURIComponent).join('='))
    .join('&');
