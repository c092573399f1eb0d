export interface DeeplinkSegment {
  name: string;
  parameters?: Record<string, string>;
}

/** The last duplicate key wins, and keys without a value are dropped. Nothing is URL-decoded. */
const parseParameters = (text: string): Record<string, string> =>
  Object.fromEntries(
    text
      .split(',')
      .map((pair) => pair.split('='))
      .flatMap(([key = '', value]) => (value ? [[key, value]] : [])),
  );

/** Parses a path such as "deliveries-list/delivery-detail;id=7,x=8", without scheme and host. */
export const parseDeeplink = (path: string): DeeplinkSegment[] =>
  path.split('/').map((segment) => {
    const [name = '', parameters] = segment.split(';');
    return parameters ? { name, parameters: parseParameters(parameters) } : { name };
  });
