export interface DeeplinkSegment {
  name: string;
  parameters?: Record<string, string>;
}

/** A later pair of the same key wins; one without a value is left out. Nothing is decoded. */
const parseParameters = (text: string): Record<string, string> =>
  Object.fromEntries(
    text
      .split(',')
      .map((pair) => pair.split('='))
      .flatMap(([key = '', value]) => (value ? [[key, value]] : [])),
  );

/** Takes such as "deliveries-list/delivery-detail;id=7,x=8", without scheme and host. */
export const parseDeeplink = (path: string): DeeplinkSegment[] =>
  path.split('/').map((segment) => {
    const [name = '', parameters] = segment.split(';');
    return parameters ? { name, parameters: parseParameters(parameters) } : { name };
  });
