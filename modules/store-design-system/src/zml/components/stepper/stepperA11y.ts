import { type TextKey, TranslationProviderImpl } from 'lumtor-store-core';
import { accessibilityAnnouncement } from '../../../accessibility';

export type Sign = 'minus' | 'plus';

const labels: Record<Sign, TextKey> = {
  minus: 'ProductDetailsPage.Stepper.MinusButton.Title.ACCESSIBILITY.LABEL',
  plus: 'ProductDetailsPage.Stepper.PlusButton.Title.ACCESSIBILITY.LABEL',
};

const { translate } = TranslationProviderImpl.getInstance();

export const getSignLabel = (sign: Sign): string => translate(labels[sign]);

let lastAnnouncement = '';

/** A product's page announces a change, and so does each of its tiles behind that page. */
export const announceOnce = (sellingUnitId: string, message: string): void => {
  const announcement = `${sellingUnitId} ${message}`;
  if (announcement !== lastAnnouncement) accessibilityAnnouncement(message, false);
  lastAnnouncement = announcement;
};

/** Call it after a press that changed the quantity. */
export const announceQuantity = (sellingUnitId: string, quantity: number): void =>
  announceOnce(
    sellingUnitId,
    translate('ProductTile.PurchasedQuantitySection.ACCESSIBILITY.LABEL', String(quantity)),
  );
