/** URL parsers resolve "." and "..", also when percent-encoded or delimited by backslashes. */
const dotSegment = /(^|[/\\])(\.|%2e){1,2}($|[/\\])/i;

/** Whether a request path could resolve to outside the API prefix. The query is not checked. */
export const hasDotSegment = (path: string): boolean => {
  const [pathname = ''] = path.split(/[?#]/, 1);
  // URL parsers also drop tabs, newlines, and trailing spaces and control characters.
  return dotSegment.test(pathname.replace(/[^!-\uFFFF]/g, ''));
};
