import { Platform } from 'react-native';
import type { DeviceSession } from '../session';
import { linkOpener } from './linkOpener';
import {
  AvailableSupportContactItems,
  EmailSupportItem,
  PhoneSupportItem,
  type SupportContactItem,
  SupportContactItemType,
  WhatsAppSupportItem,
} from './supportContactItems';

export interface SupportContactDetails {
  email: string;
  phone: string;
  whatsapp: string;
}

type MakeItem = (contact: SupportContactDetails, appVersion: string) => SupportContactItem;

const makeItem: Record<SupportContactItemType, MakeItem> = {
  [SupportContactItemType.Email]: ({ email }, appVersion) =>
    new EmailSupportItem('', email, appVersion, Platform.OS, String(Platform.Version)),
  [SupportContactItemType.Phone]: ({ phone }) => new PhoneSupportItem(phone),
  [SupportContactItemType.Whatsapp]: ({ whatsapp }) => new WhatsAppSupportItem(whatsapp),
};

/** The ways to reach customer service that this device can open; never fails. */
export const getAvailableSupportContactItems = async (
  contact: SupportContactDetails,
  deviceSession?: Pick<DeviceSession, 'appVersion'>,
): Promise<SupportContactItem[]> => {
  const items = AvailableSupportContactItems.map((type) =>
    makeItem[type](contact, deviceSession?.appVersion ?? ''),
  );
  const answers = await Promise.all(items.map((item) => linkOpener.canOpen(item.getUrl())));
  return items.filter((_, index) => answers[index]);
};
