import {
  type Locale,
  LocaleManager,
  type Translate,
  TranslationProviderImpl,
} from 'lumtor-store-core';
import {
  type A11yProps,
  buildAccessibilityLabel,
  type EuroAndCents,
  getPriceAccessibilityLabel,
  removeMarkdownTags,
  toPriceWithSign,
} from 'lumtor-store-design-system';
import type { OrderlineViewModel } from './viewModels';

export const getAccessibilityLabelForPriceWithLocale = (
  price: (EuroAndCents & { isNegative?: boolean }) | undefined,
  locale: Locale,
  l10n: Translate,
): string => {
  const amount = price ? 100 * price.eurosValue + price.centsValue : 0;
  return getPriceAccessibilityLabel(price?.isNegative ? -Math.abs(amount) : amount, locale, l10n);
};

// Constants, so that they don't defeat the memoisation of a row.
const removeAction = [{ name: 'decrement' }];
const stepperActions = [{ name: 'increment' }, { name: 'decrement' }];
const noActions: { name: string }[] = [];

type SpokenRow = Pick<OrderlineViewModel, 'price' | 'quantity' | 'subtitle' | 'title'> &
  Partial<Pick<OrderlineViewModel, 'isPriceNegative' | 'isQuantityMutable' | 'isUnavailable'>>;

const getActions = ({ isQuantityMutable, isUnavailable }: SpokenRow) => {
  if (isUnavailable) return removeAction;
  return isQuantityMutable ? stepperActions : noActions;
};

/** Screen readers can't swipe, so a row without a stepper offers to delete its line. */
export const getDeletionProps = (
  { isQuantityMutable, quantity }: Pick<OrderlineViewModel, 'isQuantityMutable' | 'quantity'>,
  onDelete: (() => void) | undefined,
) =>
  onDelete && quantity > 0 && !isQuantityMutable
    ? { accessibilityActions: removeAction, onRemoveQuantityButtonPress: onDelete }
    : undefined;

/** Makes a row one accessibility element, whose actions stand in for the stepper and the swipe. */
export const resolveOrderLineAccessibilityProps = (
  row: SpokenRow,
  isAdjustable = true,
): A11yProps => {
  const { translate } = TranslationProviderImpl.getInstance();
  const quantity = translate(
    'Basket.EditBasket.OrderItemViewQuantity.Title.COPY',
    String(row.quantity),
  );
  const price =
    row.isUnavailable || row.price === undefined
      ? undefined
      : getAccessibilityLabelForPriceWithLocale(
          toPriceWithSign(row.isPriceNegative ? -Math.abs(row.price) : row.price),
          LocaleManager.getInstance().getLocale(),
          translate,
        );
  return {
    accessible: true,
    accessibilityRole: isAdjustable ? 'adjustable' : 'text',
    accessibilityActions: getActions(row),
    accessibilityLabel: buildAccessibilityLabel([
      `${quantity} ${removeMarkdownTags(row.title)}`,
      price,
      removeMarkdownTags(row.subtitle),
    ]),
  };
};
