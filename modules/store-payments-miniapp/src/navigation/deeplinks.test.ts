/*
 * Checks which links count as payments links and which of them open a screen.
 */
import { isPaymentsDeeplink, mapToDestinations } from './deeplinks';

const base = 'example.lumtor.app://payments';

test('a nudging link opens its screen with all its parameters', () => {
  expect(
    mapToDestinations(`${base}/payment-method-nudging;paymentMethod=MAESTRO,imageName=mc`),
  ).toEqual([
    { name: 'PaymentMethodNudging', params: { imageName: 'mc', paymentMethod: 'MAESTRO' } },
  ]);
});

// The cases are another screen's name, a missing method, an unknown method, and the bare base
// address.
test.each(['/wallet', '/payment-method-nudging', '/payment-method-nudging;paymentMethod=GOLD', ''])(
  '"%s" is a payments link that opens nothing',
  (path) => {
    expect(isPaymentsDeeplink(base + path)).toBe(true);
    expect(mapToDestinations(base + path)).toEqual([]);
  },
);

// Its address has "payment" without the final "s", so it does not contain the payments base.
test('a provider’s return link is for the host', () => {
  expect(isPaymentsDeeplink('example.lumtor.app://payment?result=pay')).toBe(false);
});
