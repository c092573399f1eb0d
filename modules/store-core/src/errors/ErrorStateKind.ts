/** Which error view a screen shows. */
export const ErrorStateKind = {
  /** No answer came from the server. */
  Network: 'NETWORK',
  Default: 'DEFAULT',
} as const;
export type ErrorStateKind = (typeof ErrorStateKind)[keyof typeof ErrorStateKind];
