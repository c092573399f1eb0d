/*
 * Lists a delivery's order lines so that the customer can mark units for removal and confirm them.
 * A row reports each action with its whole item, and the updated items come back through
 * `screenState`. Rows are memoized on their inputs instead of on the item's identity, so an action
 * on one line need not render the others again.
 */
import type { NumericAsyncState } from 'lumtor-store-app-kit';
import {
  BundleOrderline,
  Orderline,
  resolveOrderLineAccessibilityProps,
} from 'lumtor-store-basket';
import { useLocalization } from 'lumtor-store-core';
import { FilledButton, RichText, TextType } from 'lumtor-store-design-system';
import { memo } from 'react';
import { shallowEqual } from 'react-redux';
import { ListScreen, Separator } from '../components/ListScreen';
import { LoadedScreen } from '../components/LoadedScreen';
import type { Id } from '../repositories';
import {
  type SellingUnitSelectionItem,
  SellingUnitSelectionItemType,
} from './SellingUnitSelectionSorter';

/** The delivery does not say when packing starts. */
const CUT_OFF_TIME = '20:00';

interface RowCallbacks {
  decreaseDraftQuantity: (item: SellingUnitSelectionItem) => void;
  draftAll: (item: SellingUnitSelectionItem) => void;
  increaseDraftQuantity: (item: SellingUnitSelectionItem) => void;
}

interface RowProps extends RowCallbacks {
  item: SellingUnitSelectionItem;
}

/** Every tap rebuilds all items, each from nothing but its order line and quantities. */
const arePropsEqual = (
  { item: previousItem, ...previous }: RowProps,
  { item: nextItem, ...next }: RowProps,
) =>
  shallowEqual(previous, next) &&
  previousItem.orderLine === nextItem.orderLine &&
  shallowEqual(previousItem.quantityBreakdown, nextItem.quantityBreakdown);

/**
 * The comparison also covers the callbacks, so they need a stable identity; a new function on each
 * render would defeat the memo. After a skipped render the handlers still pass the earlier item,
 * which has the same order line and equal quantities but is not the latest object.
 */
const SellingUnitRow = memo(function SellingUnitRow({
  decreaseDraftQuantity,
  draftAll,
  increaseDraftQuantity,
  item,
}: RowProps) {
  // A bundle gets no counter callbacks. Its one action is `draftAll`, for the group as a whole.
  if (item.type === SellingUnitSelectionItemType.BundleOrderline) {
    return (
      <BundleOrderline
        allowSwipe={item.viewModel.allowSwipe}
        id={item.id}
        onRemoveGroup={() => draftAll(item)}
        orderLineViewModels={item.viewModel.orderLineViewModels}
      />
    );
  }
  // Rounded before the accessibility props are resolved, so that these and the visible price start
  // from the same number. With 2 of 3 units left of a line priced 100, 66.67 becomes 67. A missing
  // price becomes 0.
  const viewModel = { ...item.viewModel, price: Math.round(item.viewModel.price ?? 0) };
  // The accessibility props are spread first, so the explicit props below win wherever both set
  // the same one.
  return (
    <Orderline
      {...resolveOrderLineAccessibilityProps(viewModel, true)}
      allowSwipe={viewModel.allowSwipe}
      articleId={viewModel.articleId}
      counterIsMutable={viewModel.isQuantityMutable}
      counterQuantity={viewModel.quantity}
      hasAdditionalInfoView
      imageId={viewModel.imageId}
      onAddQuantityButtonPress={() => increaseDraftQuantity(item)}
      onRemoveGroup={() => draftAll(item)}
      onRemoveQuantityButtonPress={() => decreaseDraftQuantity(item)}
      orderLineId={viewModel.orderLineId}
      originalPrice={viewModel.originalPrice}
      price={viewModel.price}
      promotionLabel={viewModel.promotionLabel}
      subtitle={viewModel.subtitle}
      title={viewModel.title}
    />
  );
}, arePropsEqual);

interface Props extends RowCallbacks {
  deliveryId: Id;
  screenState: NumericAsyncState<{ items: SellingUnitSelectionItem[] }>;
  /**
   * When false, `actions` is false as well and no button is rendered.
   */
  showConfirmButton: boolean;
  onConfirm: () => void;
  retrieveDelivery: (payload: { deliveryId: Id }) => void;
}

export const SellingUnitSelectionScreen = ({
  deliveryId,
  onConfirm,
  retrieveDelivery,
  screenState,
  showConfirmButton,
  ...callbacks
}: Props) => {
  const { l10n } = useLocalization();
  const key = 'RemoveSellingUnitFromDelivery.SellingUnitSelection';
  // It is used mid-sentence, and the German text is capitalized.
  const today = l10n('Generic.DateTime.Today.Value.COPY').toLowerCase();

  // `onConfirm` is called without arguments on purpose: the container passes a bound action
  // creator, and the press event would otherwise become its payload.
  return (
    <LoadedScreen onLoad={() => retrieveDelivery({ deliveryId })} state={screenState}>
      {({ items }) => (
        <ListScreen
          actions={
            showConfirmButton && (
              <FilledButton
                accessibilityHint={l10n(
                  'IssueReporting.ArticleIssueSelection.Action.Next.ACCESSIBILITY.HINT',
                )}
                onPress={() => onConfirm()}
                title={l10n(`${key}.NextButton.COPY`)}
              />
            )
          }
          description={
            <RichText
              markdown={l10n(`${key}.Subtitle.COPY`, today, CUT_OFF_TIME)}
              textType={TextType.Body1}
            />
          }
          items={items}
          renderItem={({ item }) => (
            <>
              <SellingUnitRow {...callbacks} item={item} />
              <Separator />
            </>
          )}
          title={l10n(`${key}.Title.COPY`)}
        />
      )}
    </LoadedScreen>
  );
};
