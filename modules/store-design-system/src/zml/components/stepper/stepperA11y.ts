import { type TextKey, TranslationProviderImpl } from 'lumtor-store-core';
import { accessibilityAnnouncement } from '../../../accessibility';

export type Sign = 'minus' | 'plus';

const labels: Record<Sign, TextKey> = {
  minus: 'ProductDetailsPage.Stepper.MinusButton.Title.ACCESSIBILITY.LABEL',
  plus: 'ProductDetailsPage.Stepper.PlusButton.Title.ACCESSIBILITY.LABEL',
};

const { translate } = TranslationProviderImpl.getInstance();

export const getSignLabel = (sign: Sign): string => translate(labels[sign]);

/** Call it after a press that changed the quantity. */
export const announceQuantity = (quantity: number): void =>
  accessibilityAnnouncement(
    translate('ProductTile.PurchasedQuantitySection.ACCESSIBILITY.LABEL', String(quantity)),
    false,
  );
