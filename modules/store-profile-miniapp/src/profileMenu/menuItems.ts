import type { TextKey } from 'lumtor-store-core';
import {
  FAQ_PAGE_ID,
  LOYALTY_PAGE_ID,
  PARCELS_OVERVIEW_PAGE_ID,
  SELF_SERVICE_CONTACT_PAGE_ID,
} from '../destinations';
import type { MGM } from './ProfileMenuRepositoryImpl';

/** The server's highlights name an entry by these values. */
export enum ProfileMenuItemType {
  AccountSwitching = 'ACCOUNT_SWITCHING',
  FAQ = 'FAQ',
  Loyalty = 'LOYALTY',
  MGM = 'MGM',
  Orders = 'ORDERS',
  ParcelService = 'PARCEL_SERVICE',
  Reminder = 'REMINDER',
  SelfService = 'SELF_SERVICE',
  Wallet = 'WALLET',
}

export interface ProfileMenuItem {
  type: ProfileMenuItemType;
  data?: { pageId: string } | MGM;
}

interface MenuConditions {
  mgm?: MGM | null;
  isAccountSwitchingFeatureFlagActive: boolean;
  /** The control group of the loyalty experiment. */
  isLoyaltyControlFeatureFlagActive: boolean;
  isLoyaltyFeatureFlagActive: boolean;
  isParcelsFeatureFlagActive: boolean;
  isWalletFeatureFlagActive: boolean;
}

const Type = ProfileMenuItemType;

const pageItem = (type: ProfileMenuItemType, pageId: string) => ({ type, data: { pageId } });

export const availableProfileMenuItems = ({ mgm, ...flags }: MenuConditions): ProfileMenuItem[] =>
  [
    { type: Type.Orders },
    flags.isWalletFeatureFlagActive && { type: Type.Wallet },
    flags.isLoyaltyFeatureFlagActive &&
      !flags.isLoyaltyControlFeatureFlagActive &&
      pageItem(Type.Loyalty, LOYALTY_PAGE_ID),
    mgm && { type: Type.MGM, data: mgm },
    flags.isParcelsFeatureFlagActive && pageItem(Type.ParcelService, PARCELS_OVERVIEW_PAGE_ID),
    { type: Type.Reminder },
    flags.isAccountSwitchingFeatureFlagActive && { type: Type.AccountSwitching },
    pageItem(Type.SelfService, SELF_SERVICE_CONTACT_PAGE_ID),
    pageItem(Type.FAQ, FAQ_PAGE_ID),
  ].filter((item) => !!item);

const testIDs = {
  [Type.AccountSwitching]: 'UserMenu.Overview.AccountSwitchingButton',
  [Type.FAQ]: 'UserMenu.Overview.FAQButton',
  [Type.Loyalty]: 'UserMenu.Overview.LoyaltyButton',
  [Type.MGM]: 'UserMenu.Overview.MgmButton',
  [Type.Orders]: 'UserMenu.Overview.DeliveryOverviewButton',
  [Type.ParcelService]: 'UserMenu.Overview.ParcelServiceButton',
  [Type.Reminder]: 'UserMenu.Overview.ReminderButton',
  [Type.SelfService]: 'UserMenu.Overview.ContactButton',
  [Type.Wallet]: 'UserMenu.Overview.WalletButton',
} as const;

const textPrefix = ({ type }: ProfileMenuItem) =>
  type === Type.Wallet ? 'Wallet.WalletTitle' : (`${testIDs[type]}.Title` as const);

export const textForMenuItem = (item: ProfileMenuItem): TextKey => `${textPrefix(item)}.COPY`;

export const accessibilityHintForMenuItem = (item: ProfileMenuItem): TextKey =>
  `${textPrefix(item)}.ACCESSIBILITY.HINT`;

export const testAutomationIdForMenuItem = ({ type }: ProfileMenuItem): string => testIDs[type];
