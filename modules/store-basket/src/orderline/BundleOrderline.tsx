/*
 * Renders the articles of one order line as rows joined at their counters, inside a single
 * swipeable. Each view model becomes the props of one row, and the callbacks go to every row, but
 * deleting and swiping use the id of the whole order line. Position decides which row shows the
 * price and the joining lines, while the alternatives flag and the promotion label are taken from
 * the first view model.
 */
import { Color } from 'lumtor-store-design-system';
import { StyleSheet, View } from 'react-native';
import {
  getDeletionProps,
  type OrderlineViewModel,
  resolveOrderLineAccessibilityProps,
} from '../orderlineModels';
import { Orderline, type OrderlineCallbacks } from './Orderline';
import { useSwipeable } from './useSwipeable';

/** A piece of the line that joins the counters. */
const CounterAffix = ({ isLight }: { isLight: boolean }) => (
  <View style={[styles.line, isLight && styles.lightLine]} />
);

export interface BundleOrderlineProps extends OrderlineCallbacks {
  /** The id of the order line. */
  id: string;
  orderLineViewModels: readonly OrderlineViewModel[];
  hasAdjustableAccessibilityRole?: boolean;
  isCancelled?: boolean;
  allowSwipe?: boolean;
  swipeIsExpanded?: boolean;
}

/**
 * Spread last into a row, so that it wins over the colors from the view model, even the red
 * counter of an unavailable article.
 */
const cancelledLook = {
  counterColor: Color.Grey2,
  isImageOpaque: true,
  priceColor: Color.Grey3,
  titleColor: Color.Grey3,
};

/** The articles of one order line, swiped and deleted as one. The last row has the price. */
export const BundleOrderline = ({
  allowSwipe = false,
  hasAdjustableAccessibilityRole = true,
  id,
  isCancelled = false,
  orderLineViewModels,
  swipeIsExpanded = false,
  ...callbacks
}: BundleOrderlineProps) => {
  // Undefined for an empty list, hence the optional chaining in the rows.
  const [first] = orderLineViewModels;
  const { onAddQuantityButtonPress, onRemoveGroup, onSwipeClose } = callbacks;
  const affix = <CounterAffix isLight={isCancelled} />;

  // The one that speaks the price. Unavailable rows don't.
  const lastAvailable = orderLineViewModels.findLast(({ isUnavailable }) => !isUnavailable);

  const rows = orderLineViewModels.map((viewModel, index) => {
    // Without a callback, as in a receipt, a stepper and its accessibility actions would do nothing.
    const isQuantityMutable = viewModel.isQuantityMutable && !!onAddQuantityButtonPress;
    // A copy, so the search result above must be compared with `viewModel`: `article` would never
    // be identical to it. If all rows are unavailable, nothing matches and no row gets a price to
    // speak.
    const article = { ...viewModel, isQuantityMutable };
    // Of three rows, the first has a line only below its counter, the second above and below, the
    // third only above. A single row has none.
    const isLast = index === orderLineViewModels.length - 1;
    return (
      <Orderline
        key={article.articleId}
        {...resolveOrderLineAccessibilityProps(
          { ...article, price: viewModel === lastAvailable ? article.price : undefined },
          hasAdjustableAccessibilityRole,
        )}
        {...callbacks}
        {...getDeletionProps(article, onRemoveGroup && (() => onRemoveGroup(id)))}
        articleId={article.articleId}
        BottomCounterAffix={isLast ? undefined : affix}
        counterColor={article.isUnavailable ? Color.Red1 : undefined}
        counterIsMutable={article.isQuantityMutable}
        counterQuantity={article.quantity}
        hasAdditionalInfoView={isLast}
        hasAlternatives={first?.hasAlternatives}
        imageId={article.imageId}
        orderLineId={article.orderLineId}
        originalPrice={isLast ? article.originalPrice : undefined}
        price={isLast ? article.price : undefined}
        priceColor={article.priceColor}
        promotionLabel={first?.promotionLabel}
        splitCountLabel={article.splitCountLabel}
        subtitle={article.subtitle}
        TopCounterAffix={index === 0 ? undefined : affix}
        title={article.title}
        {...(isCancelled && cancelledLook)}
      />
    );
  });

  const bundle = <View>{rows}</View>;
  // The rows get no `allowSwipe`, which leaves the swipe to the bundle.
  return useSwipeable(id, swipeIsExpanded, onRemoveGroup, onSwipeClose, allowSwipe, bundle);
};

/**
 * The line fills the height that the row leaves above or below its counter, so it adapts to rows
 * of different heights.
 */
const styles = StyleSheet.create({
  lightLine: { backgroundColor: Color.Grey2 },
  line: { backgroundColor: Color.Grey3, flex: 1, width: 1 },
});
