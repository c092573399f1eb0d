import {
  CartRepository,
  type UnavailableStatus,
  useLocalization,
  type ZMLAction,
} from 'lumtor-store-core';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import {
  type AccessibilityActionEvent,
  type AccessibilityProps,
  StyleSheet,
  View,
} from 'react-native';
import { ariaProps, buildAccessibilityLabel } from '../../accessibility';
import { announceOnce } from './stepper/stepperA11y';

/** An invisible accessibility element that covers its parent. */
const AccessibilityOverlay = (props: AccessibilityProps) => (
  <View {...ariaProps({ ...props, accessible: props.accessible ?? true })} style={styles.overlay} />
);

/** There is nothing to decrement while the product is not in the basket. */
const onDecrementAccessibleAction = (
  event: AccessibilityActionEvent,
  quantity: number,
  handler: AccessibilityProps['onAccessibilityAction'],
) => {
  if (quantity > 0) handler?.(event);
};

interface SellingUnitAccessibilityOverlayProps {
  availableAccessibilityProps: AccessibilityProps;
  unavailableAccessibilityProps: AccessibilityProps;
  quantityInBasket: number;
  unavailabilityStatus?: UnavailableStatus;
  /** Called with the deep link to the alternatives. */
  onAlternativesPress: (target: string) => void;
}

/** The only accessibility element of a product tile. */
const SellingUnitAccessibilityOverlay = ({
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

  const announcement = status?.label
    ? buildAccessibilityLabel([label, status.label, quantity, hint])
    : quantity;
  // Skip the initial announcement, or every tile on a page would say "0 in shopping basket".
  const shouldAnnounce = useRef(status !== undefined || quantityInBasket > 0);
  useEffect(() => {
    if (shouldAnnounce.current) announceOnce(announcement);
    shouldAnnounce.current = true;
  }, [announcement]);

  const a11yProps = status ? unavailable : available;
  const parts = status
    ? [label, status.label, quantity]
    : [available.accessibilityLabel, quantityInBasket > 0 ? quantity : ''];
  const actions = a11yProps.accessibilityActions ?? [];
  const showAlternatives = {
    label: l10n('Lister.ProductTile.PickAlternativeButton.Title.COPY'),
    name: 'activate',
  };

  const handleAction = (event: AccessibilityActionEvent) => {
    const { actionName } = event.nativeEvent;
    if (status && actionName === 'activate') {
      onAlternativesPress(status.deeplink);
    } else if (actionName === 'decrement') {
      onDecrementAccessibleAction(event, quantityInBasket, a11yProps.onAccessibilityAction);
    } else {
      a11yProps.onAccessibilityAction?.(event);
    }
  };

  return (
    <AccessibilityOverlay
      {...a11yProps}
      accessibilityActions={
        status ? [showAlternatives, ...actions.filter(({ name }) => name !== 'activate')] : actions
      }
      accessibilityLabel={buildAccessibilityLabel(parts)}
      onAccessibilityAction={handleAction}
    />
  );
};

interface SellingUnitAccessibilityContainerProps {
  sellingUnitId: string;
  availableAccessibilityProps: AccessibilityProps;
  unavailableAccessibilityProps: AccessibilityProps;
  onAction: (action: ZMLAction) => void;
}

/** Connects the overlay to the product's quantity and availability in the cart. */
export const SellingUnitAccessibilityContainer = observer(
  ({ onAction, sellingUnitId, ...a11yProps }: SellingUnitAccessibilityContainerProps) => {
    const cart = CartRepository.getInstance();
    const status = cart.getUnavailabilityStatus([sellingUnitId]);
    return (
      <SellingUnitAccessibilityOverlay
        {...a11yProps}
        // Resets the announcement state when a list recycles the tile.
        key={sellingUnitId}
        onAlternativesPress={(target) => onAction({ actionType: 'OPEN', target })}
        quantityInBasket={cart.getSellingUnitQuantity(sellingUnitId)}
        unavailabilityStatus={status?.type === 'UNAVAILABLE' ? status : undefined}
      />
    );
  },
);

// Without pointer events, a double tap that has no action reaches the tile below.
const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
