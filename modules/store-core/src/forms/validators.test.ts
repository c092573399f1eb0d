/*
 * Checks each validator against a table of values and expected statuses, with values on both sides
 * of the length limits.
 */
import { ValidationStatus, validators } from '.';

const { Valid, Invalid } = ValidationStatus;
type Case = [validator: keyof typeof validators, value: unknown, status: ValidationStatus];

it.each<Case>([
  ['required', '', Invalid],
  ['required', '0', Valid],
  ['required', 0, Valid],
  ['required', false, Invalid],
  ['email', ' a@b.c ', Valid],
  ['email', 'a@b@c.d.e', Valid],
  ['email', '@a@b.c', Valid],
  ['email', 'a@b', Invalid],
  ['email', 'a@b.', Invalid],
  ['email', 'a@.c', Invalid],
  ['email', '@b.c', Invalid],
  ['email', 'a.b@c', Invalid],
  ['email', 'a b@c.d', Invalid],
  ['email', '', Invalid],
  ['houseNumber', '12', Valid],
  ['houseNumber', '12a', Invalid],
  ['houseNumber', ' 12', Invalid],
  ['houseNumber', '12\n', Invalid],
  ['houseNumber', '', Invalid],
  ['firstName', 'x'.repeat(50), Valid],
  ['firstName', 'x'.repeat(51), Invalid],
  ['lastName', undefined, Invalid],
  ['password', '12345', Invalid],
  ['password', '123456', Valid],
  ['articleQuantity', 0, Invalid],
  ['articleQuantity', 1, Valid],
  ['articleQuantity', '1', Invalid],
  ['maxLength', 'x'.repeat(150), Valid],
  ['maxLength', 'x'.repeat(151), Invalid],
  ['maxLength', 12, Invalid],
])('%s of %j is %s', (validator, value, status) => {
  // Only maxLength reads the second argument; the others ignore 150.
  expect(validators[validator](value, 150)).toBe(status);
});
