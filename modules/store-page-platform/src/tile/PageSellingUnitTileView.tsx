import { type AvailabilityStatus, CartRepository, type ZMLAction } from 'lumtor-store-core';
import {
  isModifyCartAction,
  isSellingUnitMutationEvent,
  renderZMLContent,
  useLatestCallback,
  ZMLContext,
  type ZMLContextEntries,
} from 'lumtor-store-design-system';
import { memo, useEffect, useMemo, useRef } from 'react';
import type { View } from 'react-native';
import { take } from 'rxjs';
import { buildAnalyticsEvents } from '../analytics';
import { type OnZMLAction, usePageContext } from '../context';
import type { AnalyticsContext, PageZMLComponent, SellingUnitTileContent } from '../document';
import { useUnavailabilityState } from '../hooks';
import { useCartChangeFeedback } from './useCartChangeFeedback';

export type TriggerUnavailabilityChangeAnalytics = (
  status: AvailabilityStatus,
  contexts: AnalyticsContext[],
  sellingUnitId: string,
) => void;

interface PageSellingUnitTileViewProps extends Pick<PageZMLComponent, 'analytics' | 'id' | 'zml'> {
  content: SellingUnitTileContent;
  onZMLAction: OnZMLAction;
  triggerUnavailabilityChangeAnalytics: TriggerUnavailabilityChangeAnalytics;
}

/** A product tile. It reads no cart state itself, so a new quantity only re-renders its stepper. */
export const PageSellingUnitTileView = memo(
  ({
    analytics,
    content,
    id,
    onZMLAction,
    triggerUnavailabilityChangeAnalytics,
    zml,
  }: PageSellingUnitTileViewProps) => {
    const { pageIsFocused, parentAnalyticsContexts, tileImageAnimator } = usePageContext();
    const sellingUnitId = content.sellingUnit?.id ?? '';
    const contexts = analytics?.contexts ?? [];
    const imageRef = useRef<View>(null);

    useEffect(() => {
      tileImageAnimator.onTileMount(id);
      return () => tileImageAnimator.onTileUnmount(id);
    }, [id, tileImageAnimator]);

    const giveFeedback = useCartChangeFeedback(id, content, imageRef);
    const onAction = useLatestCallback((action: ZMLAction) => {
      const quantity = CartRepository.getInstance().getSellingUnitQuantity(sellingUnitId);
      if (action.actionType === 'EVENT' && isSellingUnitMutationEvent(action.action)) {
        giveFeedback(action.action.mutation, quantity);
        return onZMLAction(action, contexts, buildAnalyticsEvents(action.action, quantity));
      }
      const operation = isModifyCartAction(action) ? action.operations?.[0] : undefined;
      if (operation) giveFeedback(operation.type, quantity);
      onZMLAction(action, contexts);
    });

    const onUnavailabilityChange = useLatestCallback((status: AvailabilityStatus) => {
      // The stream replays its current value, so a tile needs no standing subscription.
      pageIsFocused.pipe(take(1)).subscribe((isFocused) => {
        if (!isFocused) return;
        const allContexts = [...parentAnalyticsContexts.current, ...contexts];
        triggerUnavailabilityChangeAnalytics(status, allContexts, sellingUnitId);
      });
    });

    const entries = useMemo<ZMLContextEntries>(
      () => ({
        CALLBACKS: {
          onImageLoad: ({ animateImage, nativeEvent }) => {
            if (!nativeEvent.isAnimated) return;
            tileImageAnimator.onImageLoad({ animateImage, sellingUnitId: id });
          },
        },
        REFERENCES: { references: { 'selling-unit-image': imageRef } },
        SELLING_UNIT: {
          animatedLabelContainerReference: 'selling-unit-label-container',
          id: sellingUnitId,
        },
        UNAVAILABILITY: { onUnavailabilityChange, selector: useUnavailabilityState },
      }),
      [id, onUnavailabilityChange, sellingUnitId, tileImageAnimator],
    );

    return <ZMLContext value={entries}>{renderZMLContent(zml, onAction, id)}</ZMLContext>;
  },
);
