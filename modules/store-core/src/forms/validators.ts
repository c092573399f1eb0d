import { isEmail } from './isEmail';
import { isValidHouseNumber } from './isValidHouseNumber';
import { ValidationStatus } from './ValidationStatus';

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
