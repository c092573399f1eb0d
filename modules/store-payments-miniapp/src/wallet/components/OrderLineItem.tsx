import {
  type ArticleIssueRefundReason,
  BundleOrderline,
  isBundleOrderlineViewModel,
  isSubstitutionOrderlineViewModel,
  Orderline,
  resolveOrderLineAccessibilityProps,
  SubstitutionOrderline,
} from 'lumtor-store-basket';
import { type TextKey, useLocalization } from 'lumtor-store-core';
import { Color } from 'lumtor-store-design-system';
import { StyleSheet, View } from 'react-native';
import type { OrderLineItemViewModel } from '../details/detailsSelectors';
import { inRed } from '../formatting';

const FAILURE = 'DeliveryOverview.DeliveryDetail.DeliveryFailureSection';
const NOT_SHIPPED = `${FAILURE}.ProductNotShippedTitle.COPY`;

const reasonTexts = new Map<`${ArticleIssueRefundReason}` | undefined, TextKey>([
  ['PRODUCT_ABSENT', NOT_SHIPPED],
  ['PRODUCT_AGE_REQUIREMENT_NOT_MET', `${FAILURE}.AgeNotMetTitle.COPY`],
  ['PRODUCT_DAMAGED', `${FAILURE}.ProductDamagedTitle.COPY`],
  ['PRODUCT_LOW_QUALITY', `${FAILURE}.ProductDamagedTitle.COPY`],
  ['PRODUCT_NOT_PROCESSED', NOT_SHIPPED],
  ['PRODUCT_NOT_REQUESTED', 'Wallet.TransactionDetails.ProductNotRequestedLabel.COPY'],
  ['PRODUCT_NOT_SHIPPED', NOT_SHIPPED],
  ['PRODUCT_PRICE_PROMISE_BROKEN', 'Wallet.TransactionDetails.ProductPricePromiseBrokenLabel.COPY'],
  [
    'PRODUCT_SUBSTITUTED',
    'DeliveryOverview.DeliveryDetail.ArticleIssueResolutionSection.SubstitutionTitle.COPY',
  ],
]);

const greyed = {
  counterColor: Color.Grey2,
  isImageOpaque: true,
  priceColor: Color.Grey3,
  titleColor: Color.Grey3,
};

const Line = ({ item }: { item: OrderLineItemViewModel }) => {
  const { l10n } = useLocalization();
  const { isCancelled } = item;

  if (isBundleOrderlineViewModel(item)) {
    const lines = item.orderLineViewModels.map((line) =>
      isCancelled ? { ...line, subtitle: inRed(l10n(NOT_SHIPPED)) } : line,
    );
    return (
      <BundleOrderline
        hasAdjustableAccessibilityRole={false}
        id={item.bundleOrderlineId}
        isCancelled={isCancelled}
        orderLineViewModels={lines}
      />
    );
  }
  if (isSubstitutionOrderlineViewModel(item)) {
    return (
      <SubstitutionOrderline
        id={item.substitutionOrderlineId}
        orderLineViewModels={item.orderLineViewModels}
      />
    );
  }

  const reason = isCancelled ? NOT_SHIPPED : reasonTexts.get(item.articleIssueReason);
  const subtitle = reason ? inRed(l10n(reason)) : item.subtitle;
  return (
    <Orderline
      {...resolveOrderLineAccessibilityProps(
        { ...item, isQuantityMutable: false, subtitle },
        false,
      )}
      {...(isCancelled || item.articleIssueReason ? greyed : undefined)}
      articleId={item.articleId}
      counterQuantity={item.quantity}
      hasAdditionalInfoView
      imageId={item.imageId ?? ''}
      isPriceNegative={item.isPriceNegative}
      orderLineId={item.orderLineId}
      originalPrice={item.originalPrice}
      price={item.price}
      promotionLabel={item.promotionLabel}
      subtitle={subtitle}
      title={item.title}
    />
  );
};

/** A read-only order line. A red subtitle tells why it was refunded or not delivered. */
export const OrderLineItem = ({ item }: { item: OrderLineItemViewModel }) => (
  <>
    <Line item={item} />
    <View style={styles.separator} />
  </>
);

const styles = StyleSheet.create({
  separator: { backgroundColor: Color.Grey1, height: 1, marginHorizontal: 8 },
});
