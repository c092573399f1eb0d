import { type TextKey, TranslationProviderImpl } from 'lumtor-store-core';
import { useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';
import { accessibilityAnnouncement } from '../../../accessibility';
import type { Sign, StepperA11y, useFocusHandover as useNativeFocusHandover } from './stepperA11y';

const labels: Record<Sign, TextKey> = {
  minus: 'ProductDetailsPage.Stepper.MinusButton.Title.ACCESSIBILITY.LABEL',
  plus: 'ProductDetailsPage.Stepper.PlusButton.Title.ACCESSIBILITY.LABEL',
};

const { translate } = TranslationProviderImpl.getInstance();

/** Browsers can't detect a screen reader, so the buttons are always labelled. */
export const stepperA11y: StepperA11y = {
  buttonLabel: (sign) => translate(labels[sign]),
  announceQuantity: (quantity) =>
    accessibilityAnnouncement(
      translate('ProductTile.PurchasedQuantitySection.ACCESSIBILITY.LABEL', String(quantity)),
      false,
    ),
};

/**
 * Removing the last unit unmounts the focused minus button. This moves the focus to the plus
 * button, so that keyboard users don't restart at the top of the page.
 */
export const useFocusHandover: typeof useNativeFocusHandover = () => {
  const view = useRef<View>(null);
  useLayoutEffect(() => {
    const bar = view.current as unknown as HTMLElement;
    return () => {
      const plus = bar.nextElementSibling;
      if (bar.contains(document.activeElement) && plus instanceof HTMLElement) plus.focus();
    };
  }, []);
  return view;
};
