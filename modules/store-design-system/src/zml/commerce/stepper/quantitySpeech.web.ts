/*
 * Gives the stepper's buttons translated labels and announces the new quantity in the user's
 * language.
 */
import { type TextKey, TranslationProviderImpl } from 'lumtor-store-core';
import { accessibilityAnnouncement } from '../../../accessibility';
import type { QuantitySpeech, Sign } from './quantitySpeech';

/**
 * The Record type makes a sign without a label a type error.
 */
const labels: Record<Sign, TextKey> = {
  minus: 'ProductDetailsPage.Stepper.MinusButton.Title.ACCESSIBILITY.LABEL',
  plus: 'ProductDetailsPage.Stepper.PlusButton.Title.ACCESSIBILITY.LABEL',
};

/**
 * Fetched once, as the module loads.
 */
const translate = TranslationProviderImpl.getInstance().translate;

/** The browser never tells whether somebody listens, so its buttons always speak. */
export const quantitySpeech: QuantitySpeech = {
  buttonLabel: (sign) => translate(labels[sign]),
  // The number is passed as text to fill the phrase.
  announceQuantity: (quantity) =>
    accessibilityAnnouncement(
      translate('ProductTile.PurchasedQuantitySection.ACCESSIBILITY.LABEL', String(quantity)),
      false,
    ),
};
