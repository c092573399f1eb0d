/*
 * Checks the reading of typed text as cents and the tip limits.
 */
import { findBrokenLimit, textToCents } from './tipAmounts';

test.each([
  ['5', 500],
  ['2,5', 250],
  ['2.55', 255],
  ['1,15', 115],
  ['2,559', 255],
  ['1.000', 100],
  ['05,5', 550],
  ['0,', 0],
  ['', 0],
])('"%s" is %d cents', (text, cents) => expect(textToCents(text)).toBe(cents));

// Both bounds are inclusive: 100 and 500 pass, 99 and 501 do not. The last row shows that 0
// switches a limit off.
test.each([
  [0, 100, 500, undefined],
  [99, 100, 500, 'Minimum'],
  [100, 100, 500, undefined],
  [500, 100, 500, undefined],
  [501, 100, 500, 'Maximum'],
  [99_999, 0, 0, undefined],
])('%d cents between %d and %d breaks: %s', (cents, minAmount, maxAmount, name) =>
  expect(findBrokenLimit(cents, { maxAmount, minAmount })?.name).toBe(name),
);
