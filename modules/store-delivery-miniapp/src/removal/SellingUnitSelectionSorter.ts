/*
 * Builds the rows of the removal screen from a delivery, the drafted removals and the confirmed
 * ones. For each order line the calculator works out how many units are left, and that breakdown
 * then drives the row's key, price, subtitle and swipe permission. Lines with one item become
 * order line rows, and the others become bundle rows. Nothing is stored between builds, so changed
 * drafts need a new sorter.
 */
import {
  type BundleOrderlineViewModel,
  getDecorator,
  mapBundleOrderlineToViewModel,
  mapOrderlineToViewModel,
  type OrderlineViewModel,
} from 'lumtor-store-basket';
import { DecoratorType, type LegacyOrderLine, TranslationProviderImpl } from 'lumtor-store-core';
import { countedOrderLines, type Delivery } from '../repositories';

export interface SellingUnitRemoval {
  item: SellingUnitSelectionItem;
  quantity: number;
}

interface QuantityBreakdown {
  quantityInOrderline: number;
  quantityInDrafts: number;
  quantityInConfirmed: number;
  /**
   * Ordered less drafted less confirmed: 5 ordered, 2 drafted and 1 confirmed leave 2. It is not
   * clamped, so removals beyond the ordered quantity make it negative.
   */
  availableLeftToRemove: number;
}

export enum SellingUnitSelectionItemType {
  Orderline = 'ORDERLINE',
  BundleOrderline = 'BUNDLE_ORDERLINE',
}

interface Row<Type, ViewModel> {
  /** The list key. It changes to reset the row's swipe state. */
  id: string;
  /**
   * Tells the two row kinds apart; checking it narrows `viewModel` to the matching shape.
   */
  type: Type;
  orderLine: LegacyOrderLine;
  quantityBreakdown: QuantityBreakdown;
  viewModel: ViewModel & { allowSwipe: boolean };
}

export type SellingUnitSelectionItem =
  | Row<SellingUnitSelectionItemType.Orderline, OrderlineViewModel>
  | Row<SellingUnitSelectionItemType.BundleOrderline, BundleOrderlineViewModel>;

/**
 * Matches on the order line's id, not on the item or its row id. Items are rebuilt and row ids
 * change, so a removal that holds an earlier item still counts. Several removals of one line add
 * up, and none gives 0.
 */
const sumFor = ({ id }: LegacyOrderLine, removals: readonly SellingUnitRemoval[]) =>
  removals.reduce(
    (sum, { item, quantity }) => (item.orderLine.id === id ? sum + quantity : sum),
    0,
  );

class QuantityCalculator {
  constructor(
    private readonly drafts: readonly SellingUnitRemoval[],
    private readonly confirmed: readonly SellingUnitRemoval[],
  ) {}

  calculate(orderLine: LegacyOrderLine): QuantityBreakdown {
    // The line's own quantity decorator comes first, and the first item's is the fallback.
    const decorator =
      getDecorator(DecoratorType.Quantity, orderLine.decorators) ??
      getDecorator(DecoratorType.Quantity, orderLine.items[0]?.decorators);
    // A line without the decorator counts as 0 units. With no removals, left and ordered are then
    // both 0, so the price is returned before the division by the ordered quantity.
    const quantityInOrderline = decorator?.quantity ?? 0;
    const quantityInDrafts = sumFor(orderLine, this.drafts);
    const quantityInConfirmed = sumFor(orderLine, this.confirmed);
    return {
      quantityInOrderline,
      quantityInDrafts,
      quantityInConfirmed,
      availableLeftToRemove: quantityInOrderline - quantityInDrafts - quantityInConfirmed,
    };
  }
}

/**
 * For a line `a` of 3 units, the key is `a_0` while some are left, `a_0_0` once all 3 are drafted
 * and `a_3_0` once they are confirmed. Drafting 1 or 2 keeps the key, because a new one would
 * remount the row on each tap.
 */
const makeKey = ({ id }: LegacyOrderLine, breakdown: QuantityBreakdown) =>
  `${id}_${breakdown.quantityInConfirmed}${breakdown.availableLeftToRemove === 0 ? '_0' : ''}`;

const computeSubtitleForOrderlineViewModel = (
  { subtitle }: OrderlineViewModel,
  { availableLeftToRemove: left, quantityInOrderline: ordered }: QuantityBreakdown,
) => {
  // An untouched line keeps its own subtitle. With 1 of 3 units left, the translation gets 2 and 3
  // instead.
  if (left === ordered) return subtitle;
  // Uses the singleton because this runs outside a component, where `useLocalization` cannot be
  // called.
  const text = TranslationProviderImpl.getInstance().translate(
    'RemoveSellingUnitFromDelivery.SellingUnitSelection.ProductAmountCell.COPY',
    `${ordered - left}`,
    `${ordered}`,
  );
  return `#(GREEN1)${text}#(GREEN1)`;
};

/** Can be a fraction of a cent; the row rounds it. */
const computePriceForOrderlineViewModel = (
  { price = 0 }: OrderlineViewModel,
  { availableLeftToRemove: left, quantityInOrderline: ordered }: QuantityBreakdown,
) => (left === ordered ? price : (price / ordered) * left);

/**
 * With 1 of 3 units removed from a line priced 500, the row has quantity 2 and a price of 333.33.
 * With none left, the price is 0, the original price is dropped and swiping is off.
 */
const makeRemoveSellingUnitFromDeliveryOrderlineViewModel = (
  orderLine: LegacyOrderLine,
  breakdown: QuantityBreakdown,
) => {
  const viewModel = mapOrderlineToViewModel(orderLine);
  const left = breakdown.availableLeftToRemove;
  // The overrides must follow the spread, or the mapped values would replace them. A promotion
  // label locks the counter, yet the line can still be swiped away while units are left.
  return {
    ...viewModel,
    quantity: left,
    isQuantityMutable: !viewModel.promotionLabel,
    allowSwipe: left !== 0,
    price: computePriceForOrderlineViewModel(viewModel, breakdown),
    originalPrice: left === 0 ? undefined : viewModel.originalPrice,
    subtitle: computeSubtitleForOrderlineViewModel(viewModel, breakdown),
  };
};

/** A bundle is removed whole or not at all. */
const makeRemoveSellingUnitFromDeliveryBundleOrderlineViewModel = (
  orderLine: LegacyOrderLine,
  breakdown: QuantityBreakdown,
) => {
  const viewModel = mapBundleOrderlineToViewModel(orderLine);
  // Drafted and confirmed units count alike: either kind makes the bundle show 0 for each article
  // and ends swiping.
  const isWhole = breakdown.availableLeftToRemove === breakdown.quantityInOrderline;
  return {
    ...viewModel,
    allowSwipe: isWhole,
    orderLineViewModels: viewModel.orderLineViewModels.map((article) =>
      isWhole ? article : { ...article, quantity: 0 },
    ),
  };
};

export class SellingUnitSelectionSorter {
  private readonly calculator: QuantityCalculator;

  constructor(
    private readonly delivery: Delivery,
    drafts: readonly SellingUnitRemoval[],
    confirmed: readonly SellingUnitRemoval[],
  ) {
    this.calculator = new QuantityCalculator(drafts, confirmed);
  }

  /** The rows, in the delivery's order. */
  sort(): SellingUnitSelectionItem[] {
    // Despite the class name nothing is reordered.
    return countedOrderLines(this.delivery).map((orderLine) => {
      const quantityBreakdown = this.calculator.calculate(orderLine);
      // `orderLine` is passed on by reference. The row's memo compares it by identity, so a copy
      // made here would render every row on each rebuild.
      const row = { id: makeKey(orderLine, quantityBreakdown), orderLine, quantityBreakdown };
      // Any count other than one takes the bundle branch, even an empty list of items.
      return orderLine.items.length === 1
        ? {
            ...row,
            type: SellingUnitSelectionItemType.Orderline,
            viewModel: makeRemoveSellingUnitFromDeliveryOrderlineViewModel(
              orderLine,
              quantityBreakdown,
            ),
          }
        : {
            ...row,
            type: SellingUnitSelectionItemType.BundleOrderline,
            viewModel: makeRemoveSellingUnitFromDeliveryBundleOrderlineViewModel(
              orderLine,
              quantityBreakdown,
            ),
          };
    });
  }
}
