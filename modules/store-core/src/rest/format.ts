const asPathSegment = (value: string | number): string => {
  const segment = String(value);
  // Addresses drop such a segment however it is encoded, and the call would be another one.
  if (segment === '.' || segment === '..') {
    throw new Error(`"${segment}" cannot stand in the path of a call`);
  }
  return encodeURIComponent(segment);
};

/**
 * Fills each "%s" of a path, from left to right, with a value as one segment: an id from a link
 * cannot reach another call with the customer's token. Throws for "." and ".."; inside a stream
 * (`defer`) that is a failure like any other.
 */
export const format = (template: string, ...values: (string | number)[]): string => {
  let next = 0;
  return template.replace(/%s/g, (placeholder) => {
    const value = values[next++];
    return value === undefined ? placeholder : asPathSegment(value);
  });
};
