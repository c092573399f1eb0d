import { availableProfileMenuItems } from './menuItems';

test('the loyalty control group and unusable invitation data get no entry', () => {
  const items = availableProfileMenuItems({
    mgm: null,
    isAccountSwitchingFeatureFlagActive: false,
    isLoyaltyControlFeatureFlagActive: true,
    isLoyaltyFeatureFlagActive: true,
    isParcelsFeatureFlagActive: false,
    isWalletFeatureFlagActive: false,
  });
  expect(items.map(({ type }) => type)).toEqual(['ORDERS', 'REMINDER', 'SELF_SERVICE', 'FAQ']);
});
