/** URL parsers resolve "." and "..", also when percent-encoded or delimited by backslashes. */
const dotSegment = /(^|[/\\])(\.|%2e){1,2}($|[/\\])/i;

/** Whether a request path could resolve to outside the API prefix. The query is not checked. */
export const hasDotSegment = (path: string): boolean => {
  const [pathname = ''] = path.split(/[?#]/, 1);
  // URL parsers also drop tabs, newlines, and trailing spaces and control characters.
  return dotSegment.test(pathname.replace(/[^!-\uFFFF]/g, ''));
};

const httpsUrl = /^https:\/\/[^\s/]/i;
const loopbackUrl = /^http:\/\/(localhost|127(\.\d{1,3}){3}|\[::1\])(:\d+)?(\/|$)/i;

/** Whether the session token may be sent to this base URL. */
export const isSecureBaseUrl = (url: string): boolean =>
  httpsUrl.test(url) || loopbackUrl.test(url);

const encodePathSegment = (value: string | number): string => {
  const segment = String(value);
  // Percent-encoding does not neutralize these two.
  if (segment === '.' || segment === '..') {
    throw new Error(`"${segment}" is not allowed as a path segment`);
  }
  return encodeURIComponent(segment);
};

/**
 * Replaces each "%s" with a URL-encoded value, so that an id from a deep link cannot redirect an
 * authenticated request to another endpoint. Throws for "." and "..": call it inside `defer`.
 */
export const format = (template: string, ...values: (string | number)[]): string => {
  let next = 0;
  return template.replace(/%s/g, (placeholder) => {
    const value = values[next++];
    return value === undefined ? placeholder : encodePathSegment(value);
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
