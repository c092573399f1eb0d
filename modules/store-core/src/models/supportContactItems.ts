export enum SupportContactItemType {
  Email,
  Phone,
  Whatsapp,
}

/** In the order in which they are offered. */
export const AvailableSupportContactItems: readonly SupportContactItemType[] = [
  SupportContactItemType.Email,
  SupportContactItemType.Phone,
  SupportContactItemType.Whatsapp,
];

/** A way to reach customer service; its address goes to the `linkOpener`. */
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
