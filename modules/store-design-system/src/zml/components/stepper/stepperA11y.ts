import { CartRepository, type TextKey, TranslationProviderImpl } from 'lumtor-store-core';
import { accessibilityAnnouncement } from '../../../accessibility';
import { keepFocus } from './keepFocus';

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

/** Announces the product's new quantity if `press` changes it, and keeps the keyboard's focus. */
export const withQuantityAnnouncement = (press: () => void, sellingUnitId: string) => (): void => {
  const getQuantity = () => CartRepository.getInstance().getSellingUnitQuantity(sellingUnitId);
  const before = getQuantity();
  keepFocus();
  press();
  const after = getQuantity();
  if (after === before) return;
  announceOnce(
    translate('ProductTile.PurchasedQuantitySection.ACCESSIBILITY.LABEL', String(after)),
  );
};
