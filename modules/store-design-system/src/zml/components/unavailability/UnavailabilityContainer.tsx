/*
 * Looks up the availability of one product, or of several on a detail page, and chooses the view
 * that explains it. The component is a MobX observer, so a cart change renders it again without
 * new props. Each render hands the status to the change listener first and only then decides
 * whether to draw anything. A press in a view comes back as an `OPEN` action with the status's
 * deeplink.
 */
import {
  type AvailabilityStatus,
  AvailabilityStatusType,
  CartRepository,
  type ZMLAction,
  type ZMLComponentFields,
  ZMLUnavailabilityPresentationStyle,
} from 'lumtor-store-core';
import { compareStructural } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { useUnavailabilityContext } from '../../ZMLContext';
import { SellingUnitDetailPageUnavailabilityBlock } from './SellingUnitDetailPageUnavailabilityBlock';
import { SellingUnitRegularTileUnavailabilityOverlay } from './SellingUnitRegularTileUnavailabilityOverlay';
import { SellingUnitWideTileUnavailabilityBlock } from './SellingUnitWideTileUnavailabilityBlock';

/**
 * Calls `onChange` when a mounted product becomes unavailable or its status changes. A new `key`
 * means that the view was recycled for other products, which is not a change.
 */
const useUnavailabilityChangeListener = (
  isEnabled: boolean,
  status: AvailabilityStatus | undefined,
  key: string,
  onChange?: (status: AvailabilityStatus) => void,
): void => {
  // Starts with the first status, so the effect on mount compares it with itself and reports
  // nothing.
  const last = useRef({ key, status });
  useEffect(() => {
    const before = last.current;
    // Updated before the checks, so a skipped change still becomes the baseline and is not
    // reported late.
    last.current = { key, status };
    // A vanished status is remembered but not reported. If the same status then returns, it
    // differs from undefined and is reported.
    if (!isEnabled || !status || key !== before.key) return;
    if (!compareStructural(status, before.status)) onChange?.(status);
  }, [isEnabled, key, onChange, status]);
};

const { SellingUnitDetailPage, SellingUnitWideTile } = ZMLUnavailabilityPresentationStyle;

export interface UnavailabilityContainerProps
  extends Omit<ZMLComponentFields['UNAVAILABILITY_CONTAINER'], 'presentationStyle'> {
  /** A `ZMLUnavailabilityPresentationStyle`. Unknown values render as the regular tile. */
  presentationStyle?: string;
  onAction: (action: ZMLAction) => void;
}

/** Renders an overlay or notice while the cart marks the product as unavailable. */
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
    // The detail page ignores `sellingUnitId`, and the other styles ignore `sellingUnitIds`.
    const ids = presentationStyle === SellingUnitDetailPage ? sellingUnitIds : [sellingUnitId];
    const status = CartRepository.getInstance().getUnavailabilityStatus(ids);
    // Must stay above the early return, since hooks have to run on every render. The ids are
    // joined, as in "a,b,c", because a new array each time would rerun the effect.
    useUnavailabilityChangeListener(
      !disableTrackingAnalytics,
      status,
      ids.join(),
      useUnavailabilityContext()?.onUnavailabilityChange,
    );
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
      // Also serves mini tiles, which the overlay recognises by the style passed on.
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
