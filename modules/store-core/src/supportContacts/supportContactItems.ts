/*
 * Turns the contact details of customer service into the channels to offer. Each channel type, in
 * display order, looks up its contact, and a factory makes the item, which builds its own URL.
 * That URL then serves to ask the device whether it can open the channel, and the items it cannot
 * open are dropped.
 */
import { Platform } from 'react-native';
import { linkOpener } from '../links';
import type { DeviceSession } from '../session';

/**
 * Numeric, so `Email` is 0 and falsy: compare a type with a member instead of testing its truth.
 */
export enum SupportContactItemType {
  Email,
  Phone,
  Whatsapp,
}

/** In display order. */
export const AvailableSupportContactItems: readonly SupportContactItemType[] = [
  SupportContactItemType.Email,
  SupportContactItemType.Phone,
  SupportContactItemType.Whatsapp,
];

/** A support channel. Its URL is not encoded yet: open it with `linkOpener`. */
export interface SupportContactItem {
  readonly type: SupportContactItemType;
  getUrl(): string;
}

export class EmailSupportItem implements SupportContactItem {
  readonly type = SupportContactItemType.Email;

  constructor(
    readonly fromEmail: string,
    readonly toEmail: string,
    readonly appVersion: string,
    readonly os: string,
    readonly osVersion: string,
  ) {}

  getUrl(): string {
    const body = this.getBody(this.fromEmail, this.appVersion, this.os, this.osVersion);
    return `mailto:${this.toEmail}?subject=&body=${body}`;
  }

  getBody(mail: string, appVersion: string, os: string, osVersion: string): string {
    const lines = [
      '-'.repeat(36),
      `User Mail: ${mail}`,
      `App version: ${appVersion}`,
      `Os: ${os}`,
      `Os Version: ${osVersion}`,
    ];
    // The text starts with three line breaks, one of its own and two from the first line, which
    // leaves blank room above the dashes.
    return `\n${lines.map((line) => `\n\n      ${line}`).join('')}`;
  }
}

export class PhoneSupportItem implements SupportContactItem {
  readonly type = SupportContactItemType.Phone;

  constructor(readonly phoneNumber: string) {}

  getUrl(): string {
    return `tel:${this.phoneNumber}`;
  }
}

export class WhatsAppSupportItem implements SupportContactItem {
  readonly type = SupportContactItemType.Whatsapp;

  constructor(readonly whatsAppNumber: string) {}

  getUrl(): string {
    return `whatsapp://send?phone=${this.whatsAppNumber}`;
  }
}

interface SupportContactDetails {
  email: string;
  phone: string;
  whatsapp: string;
}

/**
 * A new type without an entry here or in the factories does not compile. The display list has no
 * such check, and a type missing there is never offered.
 */
const contactFields: Record<SupportContactItemType, keyof SupportContactDetails> = {
  [SupportContactItemType.Email]: 'email',
  [SupportContactItemType.Phone]: 'phone',
  [SupportContactItemType.Whatsapp]: 'whatsapp',
};

type ItemFactory = (contact: string, appVersion: string) => SupportContactItem;

const itemFactories: Record<SupportContactItemType, ItemFactory> = {
  // The sender's address is empty, so "User Mail:" has nothing after it. `Platform.Version` is a
  // number on Android and a string on iOS, hence the conversion.
  [SupportContactItemType.Email]: (email, appVersion) =>
    new EmailSupportItem('', email, appVersion, Platform.OS, String(Platform.Version)),
  [SupportContactItemType.Phone]: (phone) => new PhoneSupportItem(phone),
  [SupportContactItemType.Whatsapp]: (whatsapp) => new WhatsAppSupportItem(whatsapp),
};

/** The support channels that this device can open. Never rejects. */
export const getAvailableSupportContactItems = async (
  details: SupportContactDetails,
  deviceSession?: Pick<DeviceSession, 'appVersion'>,
): Promise<SupportContactItem[]> => {
  const items = AvailableSupportContactItems.flatMap((type) => {
    const contact = details[contactFields[type]];
    // An empty array makes `flatMap` skip the type: with an empty phone number, email and WhatsApp
    // remain.
    return contact ? itemFactories[type](contact, deviceSession?.appVersion ?? '') : [];
  });
  // The answers keep the order of the items, so the filter can match them by index. One rejection
  // would reject the whole call, so this relies on `linkOpener.canOpen` resolving even when the
  // platform's check fails.
  const canOpen = await Promise.all(items.map((item) => linkOpener.canOpen(item.getUrl())));
  return items.filter((_, index) => canOpen[index]);
};
