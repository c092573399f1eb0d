import { collectPayPalDeviceData } from '.';

jest.mock('expo-crypto', () => ({ randomUUID: () => '0b9f6d1c-6f0e-4f5e-9a53-1d2f3c4b5a69' }));
jest.mock('./paymentsModule', () => ({
  paymentsModule: {
    collectPayPalDeviceData: () => {
      throw new Error('No collector');
    },
  },
}));

test('a failing collector of device data does not fail the PayPal payment', () => {
  const onFailure = jest.fn();
  expect(collectPayPalDeviceData(onFailure)).toBe('0b9f6d1c6f0e4f5e9a531d2f3c4b5a69');
  expect(onFailure).toHaveBeenCalledWith(new Error('No collector'));
});
