/*
 * Asks the cart for the status of one or more selling units while rendering, passes it to the
 * change listener, and then picks a cover by presentation style. As an observer it renders again
 * when MobX state that it read changes. The covers for the detail page and the regular tile can
 * send the user to alternatives through the owner's action handler.
 */
import {
  AvailabilityStatusType,
  CartRepository,
  type ZMLAction,
  type ZMLComponentFields,
  ZMLUnavailabilityPresentationStyle,
} from 'lumtor-store-core';
import { observer } from 'mobx-react-lite';
import { useUnavailabilityContext } from '../../context';
import { SellingUnitDetailPageUnavailabilityBlock } from './SellingUnitDetailPageUnavailabilityBlock';
import { SellingUnitRegularTileUnavailabilityOverlay } from './SellingUnitRegularTileUnavailabilityOverlay';
import { SellingUnitWideTileUnavailabilityBlock } from './SellingUnitWideTileUnavailabilityBlock';
import { useUnavailabilityChangeListener } from './useUnavailabilityChangeListener';

const { SellingUnitDetailPage, SellingUnitWideTile } = ZMLUnavailabilityPresentationStyle;

export interface UnavailabilityContainerProps
  extends Omit<ZMLComponentFields['UNAVAILABILITY_CONTAINER'], 'presentationStyle'> {
  /** A `ZMLUnavailabilityPresentationStyle`; any other looks like the regular tile's. */
  presentationStyle?: string;
  /**
   * Receives an OPEN action with the status's deeplink when the alternatives are pressed.
   */
  onAction: (action: ZMLAction) => void;
}

/** Covers a product that the cart reports as unavailable, and draws nothing for any other. */
export const UnavailabilityContainer = observer(
  ({
    color,
    disableTrackingAnalytics = false,
    onAction,
    presentationStyle,
    secondaryColor,
    sellingUnitId = '',
    sellingUnitIds = [],
  }: UnavailabilityContainerProps) => {
    // The detail page asks about a whole list of units, every other style about one.
    const ids = presentationStyle === SellingUnitDetailPage ? sellingUnitIds : [sellingUnitId];
    const status = CartRepository.getInstance().getUnavailabilityStatus(ids);
    // Must stay above the early return: hooks have to run on every render, and the listener needs
    // the earlier status to notice a change to unavailable. The ids are joined to a string, such
    // as "a,b", because the array can be a new one on each render and would never compare as
    // equal.
    useUnavailabilityChangeListener(
      !disableTrackingAnalytics,
      status,
      ids.join(),
      useUnavailabilityContext()?.onUnavailabilityChange,
    );
    // Also ends the render for a missing status, so the code below can read the deeplink.
    if (status?.type !== AvailabilityStatusType.Unavailable) return null;

    const onAlternativesPress = () => onAction({ actionType: 'OPEN', target: status.deeplink });
    switch (presentationStyle) {
      case SellingUnitDetailPage:
        return (
          <SellingUnitDetailPageUnavailabilityBlock
            color={color}
            onAlternativesPress={onAlternativesPress}
            unavailabilityStatus={status}
          />
        );
      case SellingUnitWideTile:
        return <SellingUnitWideTileUnavailabilityBlock color={color} />;
      // A missing or unknown style lands here too, and is passed on as it came.
      default:
        return (
          <SellingUnitRegularTileUnavailabilityOverlay
            color={color}
            onAlternativesPress={onAlternativesPress}
            presentationStyle={presentationStyle}
            secondaryColor={secondaryColor}
            unavailabilityStatus={status}
          />
        );
    }
  },
);
