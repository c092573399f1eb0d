/*
 * Checks how order lines and refunds are mapped to the view models of basket rows, and how such a
 * row is read out by a screen reader. A helper builds an order line with one article, and each
 * table feeds it other decorators and compares the mapped result. The last tests skip the mappers
 * and pass plain rows to the accessibility helper.
 */
import { type Decorator, type LegacyOrderLine, Locale, LocaleManager } from 'lumtor-store-core';
import { Color } from 'lumtor-store-design-system';
import {
  ArticleIssueRefundReason,
  isBundleOrderlineViewModel,
  isOrderlineViewModel,
  isSubstitutionOrderlineViewModel,
  mapArticleIssueRefundToViewModel,
  mapBundleOrderlineToViewModel,
  mapOrderlineToViewModel,
  mapUnavailableOrderlineToViewModel,
  resolveOrderLineAccessibilityProps,
} from '.';

/**
 * The two parameters land on different levels: the price tests decorate the line itself, the
 * subtitle and unavailability tests its article. The 199 cents are what the price falls back to
 * when no PRICE decorator is given.
 */
const line = (
  decorators: Decorator[] = [],
  articleDecorators: Decorator[] = [],
): LegacyOrderLine => ({
  id: 'line',
  displayPrice: 199,
  decorators,
  items: [
    {
      id: 'milk',
      name: 'Milk',
      decorators: articleDecorators,
      analyticsContexts: [{ data: { tileIndex: 1 } }],
    },
  ],
});

const green: Decorator = { type: 'PRICE_STYLE', priceColor: 'GREEN1' };

// Each expected list is price, original price, colour. A PRICE decorator takes the place of the
// 199 and moves it to the original price, so 149 gives [149, 199], and the green style is then
// dropped. A price of 0 still counts as a price, and an unknown colour such as MAUVE gives
// undefined.
test.each<[Decorator[], unknown[]]>([
  [[green], [199, undefined, Color.Green1]],
  [[{ type: 'PRICE_STYLE', priceColor: 'MAUVE' }], [199, undefined, undefined]],
  [
    [green, { type: 'PRICE', displayPrice: 149 }],
    [149, 199, undefined],
  ],
  [[{ type: 'PRICE', displayPrice: 0 }], [0, 199, undefined]],
])('the price, original price and colour of a line with %j', (decorators, expected) => {
  const { originalPrice, price, priceColor } = mapOrderlineToViewModel(line(decorators));
  expect([price, originalPrice, priceColor]).toEqual(expected);
});

// Without a unit quantity the subtitle is an empty string, not undefined. Otherwise the text
// stands between two colour markers.
test.each<[Decorator[], string]>([
  [[], ''],
  [[{ type: 'UNIT_QUANTITY', unitQuantityText: '1 l' }], '#(GREY3)1 l#(GREY3)'],
])('the subtitle of a bundled article with %j', (decorators, subtitle) => {
  const [article] = mapBundleOrderlineToViewModel(line([], decorators)).orderLineViewModels;
  expect(article?.subtitle).toBe(subtitle);
});

// The explanation is cut at the line break and loses its bold markers before the colour markers go
// around it. The replacement without an id is left out, so two replacements give one product id.
test('an unavailable line has no price, one plain line of explanation and an extra context', () => {
  const row = mapUnavailableOrderlineToViewModel(
    line(
      [],
      [
        {
          type: 'UNAVAILABLE',
          reason: 'OUT_OF_STOCK',
          explanation: { shortExplanation: '**Sold out**\nBack soon' },
          replacements: [{ id: 'oat' }, {}],
        },
      ],
    ),
  );
  expect(row).toMatchObject({ hasAlternatives: true, subtitle: '#(GREY3)Sold out#(GREY3)' });
  expect(row.price).toBeUndefined();
  // The order matters: the article's own context comes first, with tileIndex turned into
  // tile_index, and the unavailability context is appended.
  expect(row.analyticsContexts.map(({ data }) => data)).toEqual([
    { tile_index: 1 },
    { product_id: 'milk', product_ids: ['oat'], reason: 'OUT_OF_STOCK' },
  ]);
});

test('refunds map to a negative row, a substitution, or nothing, which the guards tell apart', () => {
  const refund = {
    articleId: 'milk',
    amount: 150,
    quantity: 1,
    reason: ArticleIssueRefundReason.ProductAbsent,
  };
  const single = mapArticleIssueRefundToViewModel(refund, [line()]);
  const substitution = mapArticleIssueRefundToViewModel(
    {
      ...refund,
      reason: ArticleIssueRefundReason.ProductSubstituted,
      substitutions: [{ articleId: 'oat', name: 'Oat drink', quantity: 2 }],
    },
    [],
    [{ articleId: 'milk', name: 'Old milk' }],
  );
  // The amount stays positive at 150; the sign is carried by the flag alone. The title comes from
  // the order line that holds the article.
  expect(single).toMatchObject({ title: 'Milk', price: 150, isPriceNegative: true });
  // With no order lines, the title of the refunded article comes from the third argument. The
  // substitute keeps its own article id but has the refunded article's id as its order line id.
  expect(substitution).toMatchObject({
    orderLineViewModels: [
      { title: 'Old milk' },
      { articleId: 'oat', orderLineId: 'milk', quantity: 2 },
    ],
  });
  // Neither an order line nor a fallback article names the product here, so there is no row to
  // show.
  expect(mapArticleIssueRefundToViewModel(refund, [])).toBeUndefined();

  const guards = [
    isOrderlineViewModel,
    isBundleOrderlineViewModel,
    isSubstitutionOrderlineViewModel,
  ];
  const models = [single ?? {}, mapBundleOrderlineToViewModel(line()), substitution ?? {}];
  // Each guard must pick its own model and no other, which gives [[single], [bundle],
  // [substitution]]. An undefined mapping would turn into an empty object, match no guard and fail
  // here.
  expect(guards.map((guard) => models.filter(guard))).toEqual(models.map((model) => [model]));
});

// Prices are in cents: 1299 is read as "12 € 99", and 0 as "0 €" without cents. An unavailable row
// leaves its price out even when one is set, and an empty subtitle adds no trailing comma.
test.each([
  [Locale.en_US, { price: 1299, subtitle: '#(GREY3)1 l#(GREY3)' }, '2 times Milk, 12 € 99, 1 l'],
  [Locale.en_US, { price: 0 }, '2 times Milk, 0 €'],
  [Locale.en_US, {}, '2 times Milk'],
  [Locale.en_US, { price: 100, isUnavailable: true }, '2 times Milk'],
  [Locale.de_DE, { price: 150, isPriceNegative: true }, '2 Mal Milk, − 1 € 50'],
])('the label in %s of a row with %j', (locale, fields, label) => {
  // The locale manager is shared, so each case sets its own locale instead of inheriting that of
  // the case before.
  LocaleManager.getInstance().setLocale(locale);
  const row = { quantity: 2, subtitle: '', title: '**Milk**', ...fields };
  expect(resolveOrderLineAccessibilityProps(row).accessibilityLabel).toBe(label);
});

test('a read-only row gets the same actions each time, so that its memoised view can skip renders', () => {
  const row = { isQuantityMutable: false, quantity: 2, subtitle: '', title: 'Milk' };
  const [first, second] = [row, row].map((item) => resolveOrderLineAccessibilityProps(item));
  // Compares by reference: an equal but newly built value would fail.
  expect(second?.accessibilityActions).toBe(first?.accessibilityActions);
});
