import { type TextKey, TranslationProviderImpl } from 'lumtor-store-core';
import { accessibilityAnnouncement } from '../../../accessibility';

export type Sign = 'minus' | 'plus';

const labels: Record<Sign, TextKey> = {
  minus: 'ProductDetailsPage.Stepper.MinusButton.Title.ACCESSIBILITY.LABEL',
  plus: 'ProductDetailsPage.Stepper.PlusButton.Title.ACCESSIBILITY.LABEL',
};

const { translate } = TranslationProviderImpl.getInstance();

export const getSignLabel = (sign: Sign): string => translate(labels[sign]);

let lastAnnouncement: string | undefined;

/** A change is announced by the product's page, and in the same tick by each tile behind that page. */
export const announceOnce = (message: string): void => {
  if (message === lastAnnouncement) return;
  lastAnnouncement = message;
  setTimeout(() => {
    lastAnnouncement = undefined;
  });
  accessibilityAnnouncement(message, false);
};

/** Call it after a press that changed the quantity. */
export const announceQuantity = (quantity: number): void =>
  announceOnce(
    translate('ProductTile.PurchasedQuantitySection.ACCESSIBILITY.LABEL', String(quantity)),
  );
