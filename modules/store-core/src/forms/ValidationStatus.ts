export const ValidationStatus = {
  Valid: 'VALID',
  Invalid: 'INVALID',
  /** Neither passed nor failed, such as an amount while it is being typed. */
  Pending: 'PENDING',
} as const;
export type ValidationStatus = (typeof ValidationStatus)[keyof typeof ValidationStatus];
