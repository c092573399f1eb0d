/*
 * Turns an order line row into what a screen reader says and can do. The label gives quantity and
 * title, then the price, then the subtitle, with markdown removed from the texts. Actions are
 * named `increment` and `decrement`, and deletion goes by `decrement` too, so what that name does
 * depends on the row. Texts come from the translation singleton, not a hook, so these functions
 * can run outside a component.
 */
import {
  type Locale,
  LocaleManager,
  type TextKey,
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
  // Back to cents: 2 euros and 50 cents make 250, or -250 if negative. `Math.abs` keeps an amount
  // that is already below zero from turning positive. A missing price reads as 0.
  const amount = price ? 100 * price.eurosValue + price.centsValue : 0;
  return getPriceAccessibilityLabel(price?.isNegative ? -Math.abs(amount) : amount, locale, l10n);
};

/** A constant, so that read-only rows don't re-render with their list. */
const noActions: A11yProps['accessibilityActions'] = [];

/** iOS lists the actions by their labels. */
const createAction = (name: 'decrement' | 'increment', label: TextKey) => ({
  label: TranslationProviderImpl.getInstance().translate(label),
  name,
});

const getDeletion = () => [
  createAction('decrement', 'Generic.Action.Delete.Value.ACCESSIBILITY.LABEL'),
];

type SpokenRow = Pick<OrderlineViewModel, 'price' | 'quantity' | 'subtitle' | 'title'> &
  Partial<Pick<OrderlineViewModel, 'isPriceNegative' | 'isQuantityMutable' | 'isUnavailable'>>;

/**
 * Unavailability is tested first, because the mapper also marks such rows as immutable and they
 * would otherwise get no action.
 */
const getActions = ({ isQuantityMutable, isUnavailable }: SpokenRow) => {
  if (isUnavailable) return getDeletion();
  if (!isQuantityMutable) return noActions;
  const stepper = 'ProductDetailsPage.Stepper';
  return [
    createAction('increment', `${stepper}.PlusButton.Title.ACCESSIBILITY.LABEL`),
    createAction('decrement', `${stepper}.MinusButton.Title.ACCESSIBILITY.LABEL`),
  ];
};

/** Screen readers can't swipe, so a row without a stepper offers to delete its line. */
export const getDeletionProps = (
  { isQuantityMutable, quantity }: Pick<OrderlineViewModel, 'isQuantityMutable' | 'quantity'>,
  onDelete: (() => void) | undefined,
) =>
  onDelete && quantity > 0 && !isQuantityMutable
    ? { accessibilityActions: getDeletion(), onRemoveQuantityButtonPress: onDelete }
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
  // The comparison with undefined lets a price of 0 be spoken. A refund is stored as a positive
  // 250 and becomes -250 here.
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
