import { createEvents, message } from 'lumtor-store-core';
import { bridge } from 'lumtor-store-platform';

/** The host's screens that the profile can open. */
export enum NativeNavigationDestinationType {
  BusinessEmployeeCount = 'BUSINESS_EMPLOYEE_COUNT',
  BusinessName = 'BUSINESS_NAME',
  BusinessRegistrationNumber = 'BUSINESS_REGISTRATION_NUMBER',
  BusinessSector = 'BUSINESS_SECTOR',
  DeliveryDetails = 'DELIVERY_DETAILS',
  FAQ = 'FAQ',
  Household = 'HOUSEHOLD',
  Orders = 'ORDERS',
  Page = 'PAGE',
  PrivacySettings = 'PRIVACY_SETTINGS',
  Reminder = 'REMINDER',
  Wallet = 'WALLET',
}

export interface NativeNavigationDestination {
  id: NativeNavigationDestinationType;
  data?: Record<string, unknown>;
}

const events = createEvents(
  bridge,
  { name: 'ProfileApi', identifier: 'profileapi' },
  {
    navigate: message<NativeNavigationDestination>(),
    onAccountSwitchingAdd: message<void>(),
    onAccountSwitchingSave: message<void>(),
    onAddressUpdate: message<void>(),
    onAvatarUpdate: message<void>(),
    onDeleteAccount: message<void>(),
    onPhoneNumberUpdate: message<string>(),
    onPhoneNumberVerified: message<void>(),
    onProfileDismiss: message<void>(),
    onResetStack: message<void>(),
    onUserLogoutRequest: message<void>(),
    onUserUpdateDudero: message<void>(),
    onUserUpdateNative: message<void>(),
  },
);

export type ProfileEvents = typeof events;

export const ProfileApi = { events: (): ProfileEvents => events };
