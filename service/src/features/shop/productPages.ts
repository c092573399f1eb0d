/*
 * Builds the product page, the sheet of alternatives for a product, and the one-line product row
 * that the recipe sheet shares. Each builder returns data for the client to draw: texts and prices
 * are fixed here in the caller's language, while cart quantity and availability stay as
 * expressions for the client to evaluate. Taps are described as actions inside that data, so no
 * function here touches a cart itself. The aisle's other products feed the related row and, when a
 * product has no replacements, the alternatives.
 */
import { formatPrice, type Language } from '../../language';
import { box, column, grey, headingText, type Model, row, sides, text } from '../../markup';
import {
  block,
  expression,
  fullScreenPage,
  leaf,
  type PageDocument,
  type PageNode,
  sheetPage,
  size,
} from '../../pages';
import {
  modifyCartAction,
  type Product,
  productToolbar,
  promotions,
  quantityInCart,
  unitInCart,
} from '../products';
import { categoryOf, findProducts, productsOf } from './categories';
import {
  centred,
  heading,
  margin,
  productImage,
  productRow,
  sellingUnit,
  spacer,
  touchable,
} from './nodes';
import { texts } from './texts';

/**
 * Callers pick the height to fit their layout: 44 on the product page, 36 on the recipe sheet.
 * `basketControl` spreads the result and overrides `showCollapsed`, so that key has to stay at the
 * top level.
 */
export const stepper = (product: Product, height: number): Model => ({
  type: 'STEPPER',
  sellingUnitId: product.id,
  color: '#4B8505',
  height,
  borderRadius: 10,
  showCollapsed: true,
  showCollapsedRemoveButton: true,
  textType: 'SUBTITLE1',
  onIncrementPress: modifyCartAction('ADD', product.id, product),
  onDecrementPress: modifyCartAction('REMOVE', product.id, product),
});

/** A product on one line, with a control at its end. */
export const productLine = (product: Product, language: Language, control: Model): PageNode => {
  // The fallback for when the cart offers no availability label. `JSON.stringify` turns it into a
  // quoted literal inside the expression, so a quotation mark in a unit cannot end the string
  // early.
  const unitAndPrice = `${product.unit[language]} · ${formatPrice(product.price, language)}`;
  // Like a tile, it learns from the cart that the product is unavailable.
  const subtitle = `${unitInCart(product.id)}?.availabilityStatus.label ?? ${JSON.stringify(unitAndPrice)}`;
  // The 208 taken off the width below assumes a control 104 wide: image 52, control 104 and two
  // gaps of 10 make 176, which leaves 32 for the side margins. The choose button and the recipe
  // sheet's toolbar both have that width; a wider control needs a new figure.
  return leaf(
    `line-${product.id}`,
    row(
      [
        box(centred([productImage(product, 44)]), {
          backgroundColor: 'GREY1',
          borderRadius: 10,
          height: 52,
          width: 52,
        }),
        box(
          column([
            text(product.name[language], 'SUBTITLE2', { numberOfLines: 2 }),
            text('', 'CAPTION1', {
              markdown: expression(`'#(GREY3)' + (${subtitle}) + '#(GREY3)'`),
            }),
          ]),
          // What the image, the control, their gaps and the margins leave.
          { width: expression('CONTAINER_WIDTH - 208') },
        ),
        control,
      ],
      { height: '100%', padding: sides(margin, 0), spacing: 10, width: '100%' },
    ),
    { ...sellingUnit(product, language), ...size(64) },
  );
};

/**
 * Leaves the product out by object identity, so it must be the same object that the category's
 * list holds, not a copy. A product without a category has no neighbours.
 */
const neighboursOf = (product: Product): Product[] => {
  const category = categoryOf(product);
  return category ? productsOf(category).filter((other) => other !== product) : [];
};

/** A button until the product is in the cart, then a stepper. */
const basketControl = (product: Product, language: Language): Model => {
  const button = {
    type: 'FILLED_BUTTON',
    markdown: `#(WHITE)${texts.add[language]}#(WHITE)`,
    textType: 'SUBTITLE1',
    fillColor: 'GREEN1',
    height: 44,
    onPress: modifyCartAction('ADD', product.id, product),
    isHidden: expression(`${quantityInCart(product.id)} > 0`),
  };
  // Lies over the button's place. `box-none` keeps the overlay box itself from taking taps, so
  // those that miss its content reach the button beneath.
  const overlay = box(
    { ...stepper(product, 44), showCollapsed: false },
    {
      absolutePosition: { left: 0, right: 0, top: 0 },
      pointerEvents: 'box-none',
    },
  );
  // In this order, the next tab stop after the button that has gone is the stepper.
  const controls = column([button, overlay], { alignment: 'FILL', width: '100%' });
  return productToolbar(product, language, controls, { height: 44, width: 150 });
};

const details = (product: Product, language: Language): Model => {
  const promotion = promotions[product.id];
  const oldPrice = promotion?.oldPrice;
  // False when there is no deposit, so `filter(Boolean)` below drops it and a unit of "1 l" shows
  // without a trailing dot.
  const deposit =
    product.deposit > 0 && `${texts.deposit[language]} ${formatPrice(product.deposit, language)}`;
  const label =
    promotion &&
    box(text(`#(WHITE)${promotion.label[language]}#(WHITE)`, 'SUBTITLE2'), {
      absolutePosition: { left: 12, top: 12 },
      backgroundColor: promotion.colour,
      borderRadius: 8,
      padding: sides(8, 4),
    });
  // With an old price, the current one turns red and the old one follows, crossed out. Its
  // accessibility label says in words what the line through it shows.
  const prices = [
    { type: 'PRICE', price: product.price, fontSize: 28, color: oldPrice ? 'RED1' : 'GREY5' },
    ...(oldPrice
      ? [
          {
            type: 'PRICE',
            price: oldPrice,
            accessibilityLabel: `${texts.oldPrice[language]} ${formatPrice(oldPrice, language)}`,
            color: 'GREY3',
            isCrossed: true,
            diagonalLineWidth: 2,
          },
        ]
      : []),
  ];
  return column(
    [
      box(centred([productImage(product, 200), ...(label ? [label] : [])]), {
        backgroundColor: categoryOf(product)?.colour ?? 'GREY1',
        borderRadius: 16,
        height: 232,
        width: '100%',
      }),
      column(
        [
          headingText(product.name[language], 'HEADER2'),
          text(grey([product.unit[language], deposit].filter(Boolean).join(' · ')), 'BODY2'),
        ],
        { spacing: 4 },
      ),
      row([row(prices, { spacing: 10 }), basketControl(product, language)], {
        distribution: 'SPACE_BETWEEN',
        width: '100%',
      }),
      {
        type: 'UNAVAILABILITY_CONTAINER',
        presentationStyle: 'SELLING_UNIT_DETAIL_PAGE',
        sellingUnitIds: [product.id],
        color: '#CE4A00',
      },
    ],
    { alignment: 'FILL', padding: sides(margin, 8), spacing: 16, width: '100%' },
  );
};

export const productPage = (product: Product, language: Language): PageDocument => {
  const category = categoryOf(product);
  const backToShop = touchable(
    { actionType: 'CLOSE', popToId: 'shop' },
    box(text(`#(GREEN1)${texts.backToShop[language]}#(GREEN1)`, 'SUBTITLE1'), {
      padding: sides(16, 12),
    }),
  );
  // A product without a category still gets a page, with no title, an empty storage text and no
  // related products. Node ids must differ within a page, which shop.test.ts checks.
  return fullScreenPage(
    'product',
    block('product', [
      leaf('details', details(product, language), sellingUnit(product, language)),
      heading('storage-heading', texts.storage[language]),
      leaf(
        'storage',
        box(text(category?.storage[language] ?? '', 'BODY2'), {
          padding: { ...sides(margin, 0), bottom: 12 },
          width: '100%',
        }),
      ),
      heading('related-heading', texts.related[language]),
      productRow('related', neighboursOf(product), language),
      leaf('back-to-shop', centred([backToShop]), size(64)),
    ]),
    { type: 'STATIC', title: category?.name[language] },
  );
};

/** The host replaces the product in the cart, or adds the alternative if the product is not in it. */
const chooseButton = (
  product: Product,
  alternative: Product,
  quantity: number,
  language: Language,
) =>
  box(
    {
      type: 'FILLED_BUTTON',
      markdown: `#(WHITE)${texts.choose[language]}#(WHITE)`,
      accessibilityLabel: `${texts.choose[language]}, ${alternative.name[language]}`,
      textType: 'SUBTITLE2',
      fillColor: 'GREEN1',
      height: 40,
      onPress: {
        actionType: 'EVENT',
        action: {
          type: 'SELLING_UNIT_MUTATION',
          mutation: 'ADD',
          sellingUnitId: alternative.id,
          unavailableSellingUnitId: product.id,
          quantity,
        },
        onNext: { actionType: 'CLOSE' },
      },
    },
    { width: 104 },
  );

export const alternativesSheet = (
  product: Product,
  quantity: number,
  language: Language,
): PageDocument => {
  const replacements = findProducts(product.unavailable?.replacements ?? []);
  // Replacements named on the product win and are listed without the filter or the limit. The
  // fallback takes available neighbours: with five in the aisle and one of them unavailable, the
  // first three of the other four.
  const alternatives =
    replacements.length > 0
      ? replacements
      : neighboursOf(product)
          .filter(({ unavailable }) => !unavailable)
          .slice(0, 3);
  // Each line's button gets the same `quantity`, so whichever alternative is chosen is requested
  // in that amount.
  return sheetPage(
    'alternatives',
    block('alternatives', [
      leaf(
        'introduction',
        column(
          [
            headingText(texts.alternatives[language], 'HEADER2'),
            text(grey(`${texts.insteadOf[language]} ${product.name[language]}`), 'BODY2'),
          ],
          { padding: sides(margin, 8), spacing: 6, width: '100%' },
        ),
      ),
      ...alternatives.map((other) =>
        productLine(other, language, chooseButton(product, other, quantity, language)),
      ),
      spacer('end', 16),
    ]),
  );
};
