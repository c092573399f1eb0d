export const ValidationStatus = {
  Valid: 'VALID',
  Invalid: 'INVALID',
  /** Neither valid nor invalid yet, such as an amount that is being typed. */
  Pending: 'PENDING',
} as const;
export type ValidationStatus = (typeof ValidationStatus)[keyof typeof ValidationStatus];

/** A loose check for x@y.z without whitespace, written without a regex that could backtrack. */
export const isEmail = (text: string): boolean => {
  const address = text.trim();
  const at = address.indexOf('@', 1);
  const dot = address.lastIndexOf('.', address.length - 2);
  return at > 0 && dot > at + 1 && !/\s/.test(address);
};

export const isValidHouseNumber = (text: string): boolean => /^[0-9]+$/.test(text);

export const MAX_DELIVERY_INSTRUCTION_LENGTH = 150;
const maxNameLength = 50;
const minPasswordLength = 6;

const validWhen = (passed: boolean): ValidationStatus =>
  passed ? ValidationStatus.Valid : ValidationStatus.Invalid;

const stringValidator = (passes: (value: string) => boolean) => (value: unknown) =>
  validWhen(typeof value === 'string' && passes(value));

const validateName = stringValidator(({ length }) => length <= maxNameLength);

export const validators = {
  /** 0 counts as filled in; `false` (an unchecked checkbox) does not. */
  required: (value: unknown) => validWhen(Boolean(value) || value === 0),
  email: stringValidator(isEmail),
  firstName: validateName,
  lastName: validateName,
  houseNumber: stringValidator(isValidHouseNumber),
  password: stringValidator(({ length }) => length >= minPasswordLength),
  articleQuantity: (value: unknown) => validWhen(typeof value === 'number' && value > 0),
  maxLength: (value: unknown, limit: number) =>
    validWhen(typeof value === 'string' && value.length <= limit),
};
