import { type UnavailableStatus, useLocalization } from 'lumtor-store-core';
import { useEffect, useRef } from 'react';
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
  // A page full of tiles would begin with "0 in shopping basket" for each of them.
  const hasNews = useRef(status !== undefined || quantityInBasket > 0);
  useEffect(() => {
    if (hasNews.current) accessibilityAnnouncement(news, false);
    hasNews.current = true;
  }, [news]);

  const spoken = status ? unavailable : available;
  const parts = status
    ? [label, status.label, quantity]
    : [available.accessibilityLabel, quantityInBasket > 0 ? quantity : ''];
  const actions = spoken.accessibilityActions ?? [];
  const showAlternatives = {
    label: l10n('Lister.ProductTile.PickAlternativeButton.Title.COPY'),
    name: 'activate',
  };

  return (
    <View
      {...ariaProps({
        ...spoken,
        accessibilityActions: status
          ? [showAlternatives, ...actions.filter(({ name }) => name !== 'activate')]
          : actions,
        accessibilityLabel: buildAccessibilityLabel(parts),
        accessible: spoken.accessible ?? true,
        onAccessibilityAction: (event) => {
          const { actionName } = event.nativeEvent;
          if (status && actionName === 'activate') onAlternativesPress(status.deeplink);
          // Of a product that is not in the basket, nothing can be taken out.
          else if (actionName !== 'decrement' || quantityInBasket > 0) {
            spoken.onAccessibilityAction?.(event);
          }
        },
      })}
      style={styles.overlay}
    />
  );
};

// Leaves a double tap that is no action of its own to what lies below.
const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
