/*
 * Reads the quantity and availability of one product from the cart and hands them to the overlay
 * that a screen reader finds. As an observer it renders again when observable cart data it has
 * read changes. A press on the alternatives leaves as an OPEN action.
 */
import { CartRepository, type ZMLAction } from 'lumtor-store-core';
import { observer } from 'mobx-react-lite';
import type { AccessibilityProps } from 'react-native';
import { SellingUnitAccessibilityOverlay } from './SellingUnitAccessibilityOverlay';

interface SellingUnitAccessibilityContainerProps {
  sellingUnitId: string;
  availableAccessibilityProps: AccessibilityProps;
  unavailableAccessibilityProps: AccessibilityProps;
  onAction: (action: ZMLAction) => void;
}

/** Speaks for a product as the cart has it. */
export const SellingUnitAccessibilityContainer = observer(
  ({ onAction, sellingUnitId, ...spoken }: SellingUnitAccessibilityContainerProps) => {
    const cart = CartRepository.getInstance();
    // Only a status of type UNAVAILABLE is passed on; with any other the overlay uses the
    // available props.
    const status = cart.getUnavailabilityStatus([sellingUnitId]);
    return (
      <SellingUnitAccessibilityOverlay
        {...spoken}
        // A list gives the tile of one product to another.
        key={sellingUnitId}
        onAlternativesPress={(target) => onAction({ actionType: 'OPEN', target })}
        quantityInBasket={cart.getSellingUnitQuantity(sellingUnitId)}
        unavailabilityStatus={status?.type === 'UNAVAILABLE' ? status : undefined}
      />
    );
  },
);
