import { type UnavailableStatus, useLocalization } from 'lumtor-store-core';
import { useEffect } from 'react';
import { type AccessibilityProps, StyleSheet, View } from 'react-native';
import {
  accessibilityAnnouncement,
  ariaProps,
  buildAccessibilityLabel,
} from '../../../../accessibility';

interface SellingUnitAccessibilityOverlayProps {
  availableAccessibilityProps: AccessibilityProps;
  unavailableAccessibilityProps: AccessibilityProps;
  quantityInBasket: number;
  unavailabilityStatus?: UnavailableStatus;
  /** Told where the alternatives are. */
  onAlternativesPress: (target: string) => void;
}

/** The one element that a screen reader finds on a product tile. */
export const SellingUnitAccessibilityOverlay = ({
  availableAccessibilityProps: available,
  onAlternativesPress,
  quantityInBasket,
  unavailabilityStatus: status,
  unavailableAccessibilityProps: unavailable,
}: SellingUnitAccessibilityOverlayProps) => {
  const { l10n } = useLocalization();
  const quantity = l10n(
    'ProductTile.PurchasedQuantitySection.ACCESSIBILITY.LABEL',
    `${quantityInBasket}`,
  );
  const { accessibilityHint: hint, accessibilityLabel: label } = unavailable;

  const news = status?.label
    ? buildAccessibilityLabel([label, status.label, quantity, hint])
    : quantity;
  useEffect(() => accessibilityAnnouncement(news, false), [news]);

  const spoken = status ? unavailable : available;
  const parts = status
    ? [label, status.label, quantity]
    : [available.accessibilityLabel, quantityInBasket > 0 ? quantity : ''];

  return (
    <View
      {...ariaProps({ ...spoken, accessibilityLabel: buildAccessibilityLabel(parts) })}
      onAccessibilityAction={(event) => {
        const { actionName } = event.nativeEvent;
        if (status && actionName === 'activate') onAlternativesPress(status.deeplink);
        // Of a product that is not in the basket, nothing can be taken out.
        else if (actionName !== 'decrement' || quantityInBasket > 0) {
          spoken.onAccessibilityAction?.(event);
        }
      }}
      style={StyleSheet.absoluteFill}
    />
  );
};
