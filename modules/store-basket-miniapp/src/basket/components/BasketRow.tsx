/*
 * Renders one item of the basket list by switching on its type, and hands the user's presses to
 * callbacks from the parent. Order lines get their data as props, while most header texts are
 * looked up here. The memo comparison decides whether a row renders again: the item is compared by
 * content and the other props shallowly, so the parent's callbacks must keep their identity
 * between renders for it to save work. An item type without a case renders nothing.
 */
import {
  BundleOrderline,
  getDeletionProps,
  MAX_ORDER_LINE_HEIGHT,
  Orderline,
  type OrderlineCallbacks,
  resolveOrderLineAccessibilityProps,
} from 'lumtor-store-basket';
import { type TextKey, useLocalization } from 'lumtor-store-core';
import { Color } from 'lumtor-store-design-system';
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { shallowEqual } from 'react-redux';
import {
  type BasketItem,
  BasketItemType,
  HeaderSectionType,
  jsonEqual,
} from '../../viewModel/BasketViewModel';
import { isTallOrderline } from '../itemHeights';
import { AddToDeliveryFooter, PaymentMethodsFooter } from './footers';
import { GroupHeader, HeaderSection, HeaderTitle, Separator } from './headers';
import { UnavailabilitySection } from './UnavailabilitySection';

/**
 * `Required` makes the order line callbacks mandatory, so a row can call them without a check, as
 * the deletion handler does with `onRemoveGroup`.
 */
export interface RowCallbacks extends Required<OrderlineCallbacks> {
  onGroupButtonPress: (deeplink: string) => void;
  onOpenDeliveryDetailPage: (deliveryId: string) => void;
}

interface BasketRowProps extends RowCallbacks {
  item: BasketItem;
  allowSwipe: boolean;
  swipeIsExpanded: boolean;
}

/**
 * Being a full `Record`, this fails to compile when a new `HeaderSectionType` has no title.
 */
const headerSectionTitles: Record<HeaderSectionType, TextKey> = {
  [HeaderSectionType.AddToDelivery]: 'Basket.EditBasket.AddToDeliveryAddArticlesSection.Title.COPY',
  [HeaderSectionType.Order]: 'DeliveryOverview.DeliveryDetail.TotalSection.GroceriesSubtitle.COPY',
};

/** Every cart rebuilds all items, so they are compared by content. */
const arePropsEqual = (
  { item: previousItem, ...previous }: BasketRowProps,
  { item: nextItem, ...next }: BasketRowProps,
) => shallowEqual(previous, next) && jsonEqual(previousItem, nextItem);

/** Any row but the totals and the footer page, which depend on the screen's state. */
export const BasketRow = memo(function BasketRow({
  item,
  onAddQuantityButtonPress,
  onGroupButtonPress,
  onOpenDeliveryDetailPage,
  onRemoveQuantityButtonPress,
  ...orderLineProps
}: BasketRowProps) {
  const { l10n } = useLocalization();

  switch (item.type) {
    // `orderLineProps` holds the swipe props and the callbacks not destructured above. The order
    // of the spreads matters: what follows one overrides it, so the deletion props win over an
    // equally named prop before them. The deletion handler is bound to this line's id. A line that
    // `isTallOrderline` accepts gets the maximum height as its minimum, even if its content is
    // shorter.
    case BasketItemType.Orderline: {
      const { data } = item;
      return (
        <>
          <Orderline
            {...resolveOrderLineAccessibilityProps(data)}
            {...orderLineProps}
            alternativesPageDeeplink={data.alternativesPageDeeplink}
            articleId={data.articleId}
            contexts={data.contexts}
            counterColor={data.isUnavailable ? Color.Red1 : undefined}
            counterIsMutable={data.isQuantityMutable}
            counterQuantity={data.quantity}
            hasAdditionalInfoView
            hasAlternatives={data.hasAlternatives}
            imageId={data.imageId}
            onAddQuantityButtonPress={onAddQuantityButtonPress}
            onRemoveQuantityButtonPress={onRemoveQuantityButtonPress}
            {...getDeletionProps(data, () => orderLineProps.onRemoveGroup(data.orderLineId))}
            orderLineId={data.orderLineId}
            originalPrice={data.originalPrice}
            price={data.price}
            priceColor={data.priceColor}
            promotionLabel={data.promotionLabel}
            splitCountLabel={data.splitCountLabel}
            style={isTallOrderline(data) && styles.tall}
            subtitle={data.subtitle}
            title={data.title}
          />
          <Separator />
        </>
      );
    }
    case BasketItemType.BundleOrderline:
      return (
        <>
          <BundleOrderline
            {...orderLineProps}
            id={item.data.bundleOrderlineId}
            orderLineViewModels={item.data.orderLineViewModels}
          />
          <Separator />
        </>
      );
    case BasketItemType.AddToDeliveryHeader: {
      const { deliveryId, totalOrderedItems } = item.data;
      // Selects the ending of the subtitle's text key: 1 item gives `ONE`, 3 items give `OTHER`.
      // The count itself is passed to the text as a string.
      const plural = totalOrderedItems > 1 ? 'OTHER' : 'ONE';
      return (
        <HeaderSection
          button={l10n(
            'Basket.EditBasket.AddToDeliveryCurrentDeliverySection.ViewDeliveryButton.COPY',
          )}
          onButtonPress={() => onOpenDeliveryDetailPage(deliveryId)}
          subtitle={l10n(
            `Basket.EditBasket.AddToDeliveryCurrentDeliverySection.Subtitle.COPY.${plural}`,
            String(totalOrderedItems),
          )}
          title={l10n('Basket.EditBasket.AddToDeliveryCurrentDeliverySection.Title.COPY')}
        />
      );
    }
    case BasketItemType.HeaderSection:
      return <HeaderSection title={l10n(headerSectionTitles[item.data.headerSectionType])} />;
    case BasketItemType.HeaderTitle:
      return <HeaderTitle title={item.title} />;
    // The header calls its handler without the deeplink, so the closure supplies it. If the
    // deeplink is missing or empty, a press does nothing. `onButtonPress` follows the spread so
    // that the item's data can't replace it.
    case BasketItemType.GroupHeader: {
      const { buttonDeeplink } = item.data;
      return (
        <GroupHeader
          {...item.data}
          onButtonPress={() => buttonDeeplink && onGroupButtonPress(buttonDeeplink)}
        />
      );
    }
    case BasketItemType.UnavailabilitySectionHeader:
      return (
        <UnavailabilitySection
          text={l10n('Basket.EditBasket.UnavailableItemsSection.Title.COPY')}
        />
      );
    case BasketItemType.PaymentMethodsFooter:
      return <PaymentMethodsFooter />;
    case BasketItemType.AddToDeliveryFooter:
      return <AddToDeliveryFooter slot={item.data} />;
    default:
      return null;
  }
}, arePropsEqual);

const styles = StyleSheet.create({ tall: { minHeight: MAX_ORDER_LINE_HEIGHT } });
