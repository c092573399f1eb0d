export const ValidationStatus = {
  Valid: 'VALID',
  Invalid: 'INVALID',
  /** Neither passed nor failed, such as an amount while it is being typed. */
  Pending: 'PENDING',
} as const;
export type ValidationStatus = (typeof ValidationStatus)[keyof typeof ValidationStatus];

/** Something, an at sign, something, a full stop and something, without blanks between them. */
export const isEmail = (text: string): boolean => {
  const address = text.trim();
  const at = address.indexOf('@', 1);
  const stop = address.lastIndexOf('.', address.length - 2);
  return at > 0 && stop > at + 1 && !/\s/.test(address);
};

export const isValidHouseNumber = (text: string): boolean => /^[0-9]+$/.test(text);

export const MAX_DELIVERY_INSTRUCTION_LENGTH = 150;
const maxNameLength = 50;
const minPasswordLength = 6;

const validWhen = (passed: boolean): ValidationStatus =>
  passed ? ValidationStatus.Valid : ValidationStatus.Invalid;

const text = (passes: (value: string) => boolean) => (value: unknown) =>
  validWhen(typeof value === 'string' && passes(value));

const name = text(({ length }) => length <= maxNameLength);

export const validators = {
  /** Zero is an answer, an unticked box is none. */
  required: (value: unknown) => validWhen(Boolean(value) || value === 0),
  email: text(isEmail),
  firstName: name,
  lastName: name,
  houseNumber: text(isValidHouseNumber),
  password: text(({ length }) => length >= minPasswordLength),
  articleQuantity: (value: unknown) => validWhen(typeof value === 'number' && value > 0),
  maxLength: (value: unknown, limit: number) =>
    validWhen(typeof value === 'string' && value.length <= limit),
};
