/*
 * Checks the customer helpers for employee ranges, trimming and address ids, mainly at their
 * edges.
 */
import { getNumberOfEmpleesRange, isUserWithAddressId, trimBusiness } from '.';

// 7 is not the bound of a range, so it is labelled with the number itself. 200 and 201 lie on
// either side of the open-ended range.
it.each([
  [1, '1'],
  [7, '7'],
  [10, '2 - 10'],
  [200, '51 - 200'],
  [201, '201+'],
])('labels %d employees "%s"', (count, label) => {
  expect(getNumberOfEmpleesRange(count)).toBe(label);
});

it('trims the string fields of business details without adding any', () => {
  expect(trimBusiness({ businessName: ' Bakery ', employeeCount: 50 })).toEqual({
    businessName: 'Bakery',
    employeeCount: 50,
  });
});

it('detects an address id, even an empty one', () => {
  expect(isUserWithAddressId({ address: { id: '' } })).toBe(true);
  expect(isUserWithAddressId({ address: {} })).toBe(false);
  expect(isUserWithAddressId({})).toBe(false);
});
