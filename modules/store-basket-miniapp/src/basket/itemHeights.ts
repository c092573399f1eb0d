/*
 * Works out each basket row's height from its view model alone, without measuring, so that a list
 * can place any row before it is drawn. One function picks the height by row type, and another
 * adds the heights up into offsets. The lookup it returns belongs to the array it was built from,
 * so a changed array needs a new lookup.
 */
import {
  MAX_ORDER_LINE_HEIGHT,
  MINIMUM_HEIGHT_PER_ITEM,
  type OrderlineViewModel,
} from 'lumtor-store-basket';
import {
  type BasketItem,
  BasketItemType,
  type TotalSectionViewModel,
} from '../viewModel/BasketViewModel';

export const FOOTER_MARGIN = 40;
export const SEPARATOR_HEIGHT = 1;
export const BasketFooterHeight = { Section: 200 } as const;
export const GroupHeaderHeight = { Title: 97, Subtitle: 49 } as const;

const TotalsHeight = { ToPay: 46, Total: 67, Fee: 20, Deposit: 57, Discount: 24, FreeDelivery: 52 };

export const isTallOrderline = ({ hasAlternatives, promotionLabel }: OrderlineViewModel): boolean =>
  hasAlternatives || Boolean(promotionLabel);

/**
 * Each fee adds its own height, while the other optional parts add theirs once or not at all. Two
 * fees and some savings give 46 + 67 + 2 × 20 + 24 = 177, before the margin that the caller adds.
 */
const getTotalsHeight = (totals: TotalSectionViewModel) =>
  TotalsHeight.ToPay +
  TotalsHeight.Total +
  TotalsHeight.Fee * (totals.fees?.length ?? 0) +
  (totals.depositBreakdown ? TotalsHeight.Deposit : 0) +
  (totals.totalSavings ? TotalsHeight.Discount : 0) +
  (totals.displayFreeDeliveryMessage ? TotalsHeight.FreeDelivery : 0);

/** The height that the list scrolls by. A row whose texts need more room is not clipped to it. */
export const resolveBasketItemHeight = (item: BasketItem): number => {
  // There is no default branch, so under strict null checks a new row type fails to compile until
  // it gets a height here.
  switch (item.type) {
    case BasketItemType.Orderline:
      return (
        (isTallOrderline(item.data) ? MAX_ORDER_LINE_HEIGHT : MINIMUM_HEIGHT_PER_ITEM) +
        SEPARATOR_HEIGHT
      );
    case BasketItemType.BundleOrderline:
      return MINIMUM_HEIGHT_PER_ITEM * item.data.orderLineViewModels.length + SEPARATOR_HEIGHT;
    case BasketItemType.GroupHeader: {
      const { buttonTitle, imageId, subtitle, title } = item.data;
      // The two parts count separately: 97 with only a title, 49 with only a subtitle, 146 with
      // both and 0 with neither.
      return (
        (title || imageId ? GroupHeaderHeight.Title : 0) +
        (subtitle || buttonTitle ? GroupHeaderHeight.Subtitle : 0)
      );
    }
    case BasketItemType.TotalSection:
      return getTotalsHeight(item.data) + FOOTER_MARGIN;
    case BasketItemType.BasketFooter:
      return BasketFooterHeight.Section;
    case BasketItemType.HeaderTitle:
      return 48;
    case BasketItemType.UnavailabilitySectionHeader:
      return 100;
    case BasketItemType.AddToDeliveryFooter:
    case BasketItemType.AddToDeliveryHeader:
    case BasketItemType.HeaderSection:
    case BasketItemType.PaymentMethodsFooter:
      return MINIMUM_HEIGHT_PER_ITEM + SEPARATOR_HEIGHT + FOOTER_MARGIN;
  }
};

/** FlatList's `getItemLayout` for these items. It is called per row, so the offsets are summed once. */
export const createGetItemLayout = (items: readonly BasketItem[]) => {
  // Holds the end of the previous row. Rows of 48 and 146 start at 0 and 48, and a third starts at
  // 194.
  let offset = 0;
  const layouts = items.map((item, index) => {
    const layout = { index, length: resolveBasketItemHeight(item), offset };
    offset += layout.length;
    return layout;
  });
  // An index outside the array gets an empty layout at the top, so the caller never has to handle
  // undefined.
  return (_data: unknown, index: number) => layouts[index] ?? { index, length: 0, offset: 0 };
};
