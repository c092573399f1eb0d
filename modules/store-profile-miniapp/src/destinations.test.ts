import { mapToDestinations } from './destinations';

const myProfile = { name: 'MyProfile' };
const form = (screen: string) => [{ ...myProfile, params: { screen, initial: false } }];

test.each<[string, object[]]>([
  ['invite-friend', [{ name: 'MGM' }]],
  ['faq/anything', [{ id: 'FAQ' }]],
  ['contact', [{ id: 'PAGE', data: { pageId: 'self-service-contact-page-root' } }]],
  ['parcels', [{ id: 'PAGE', data: { pageId: 'parcels-overview-page-root' } }]],
  ['reminder', [{ id: 'REMINDER' }]],
  ['wallet/debt;id=1', [{ id: 'WALLET', data: { deeplink: 'wallet/debt;id=1' } }]],
  ['deliveries-list', [{ id: 'ORDERS' }]],
  ['deliveries-list/other', [{ id: 'ORDERS' }]],
  ['deliveries-list/delivery-detail', [{ id: 'DELIVERY_DETAILS' }]],
  ['deliveries-list/delivery-detail;id=42', [{ id: 'DELIVERY_DETAILS', data: { id: '42' } }]],
  ['settings', [myProfile]],
  ['settings/email', [myProfile]],
  ['settings/user-settings', [myProfile]],
  ['settings/user-settings/constructor', [myProfile]],
  ['settings/user-settings/household', [myProfile, { id: 'HOUSEHOLD' }]],
  ['settings/user-settings/email', form('Email')],
  ['settings/user-settings/name/email', form('Name')],
  ['settings/user-settings/phone-number', form('PhoneNumber')],
  ['settings/user-settings/address-specification', form('AddressSpecificationDetails')],
  [
    'settings/privacy-settings;origin=menu',
    [myProfile, { id: 'PRIVACY_SETTINGS', data: { origin: 'menu' } }],
  ],
  ['/settings', []],
  ['app://settings', []],
  ['FAQ', []],
])('%s', (deeplink, destinations) => {
  expect(mapToDestinations(deeplink)).toEqual(destinations);
});
