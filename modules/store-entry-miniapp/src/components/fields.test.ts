import { pressId } from 'lumtor-store-testing';
import { AccessibilityInfo } from 'react-native';
import { launch, NEXT, setUpEntry } from '../testing/entryDriver';

setUpEntry();

const businessDetails = { state: 'REGISTRATION', initData: { state: 'BUSINESS_REGISTRATION' } };
const login = { state: 'LOGIN', initData: { state: 'START' } };
const newPassword = { state: 'UPDATE_PASSWORD', token: 'password-customer-noor', country: 'NL' };

test.each([
  ['login', login, 'Entry.Login.LoginButton'],
  ['new password', { state: 'LOGIN', initData: newPassword }, 'Entry.UpdatePassword.NextButton'],
  ['business details', businessDetails, NEXT],
])('a screen reader hears at each press what the %s form lacks', async (_, initData, button) => {
  const announce = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions);
  launch(initData);
  await pressId(button);
  announce.mockClear();
  await pressId(button);
  expect(announce).toHaveBeenCalledTimes(1);
});
