/*
 * Builds the model of one product tile: a picture with an optional promotion label, and below it
 * price, name and unit. Touching these opens the product, while a stepper laid over the picture
 * changes the cart. The same cart actions are offered again as spoken actions for screen readers.
 * Everything is plain data computed from the product, its promotion and the language; nothing is
 * kept between calls.
 */
import type { Language, Localized } from '../data/language';
import type { Product } from '../data/products';
import { box, column, grey, type Model, open, row, sides, text } from './elements';
import { pressCart } from './pressCart';
import { type Promotion, promotions } from './promotions';

/**
 * One end state of the label's animation. Hidden means transparent and 8 higher, visible means
 * opaque and in place; both values move together within 200 ms.
 */
const show = (isVisible: boolean) => ({
  opacity: { type: 'TIMING', toValue: isVisible ? 1 : 0, duration: 200 },
  'transform[0].translateY': { type: 'TIMING', toValue: isVisible ? 0 : -8, duration: 200 },
});

/** Follows the product's place in the cart where the page tells which tile it stands on. */
const label = ({ label: words, colour }: Promotion, language: Language): Model =>
  box(
    {
      type: 'ANIMATION_CONTAINER',
      id: 'selling-unit-label-container',
      presets: {
        COLLAPSED_HIDDEN: show(false),
        COLLAPSED_VISIBLE: show(true),
        EXPANDED_HIDDEN: show(false),
        EXPANDED_VISIBLE: show(true),
      },
      child: box(text(`#(WHITE)${words[language]}#(WHITE)`, 'CAPTION1'), {
        backgroundColor: colour,
        borderRadius: 6,
        padding: sides(6, 3),
      }),
    },
    { absolutePosition: { left: 8, top: 8 } },
  );

/** Lies over the picture's lower edge, and over what covers an unavailable product. */
const stepper = (id: string, product: Product): Model =>
  box(
    box(
      {
        type: 'STEPPER',
        sellingUnitId: id,
        color: '#4B8505',
        height: 36,
        borderRadius: 10,
        showCollapsed: true,
        showCollapsedRemoveButton: true,
        textType: 'SUBTITLE1',
        onIncrementPress: pressCart('ADD', id, product),
        onDecrementPress: pressCart('REMOVE', id, product),
      },
      { absolutePosition: { bottom: 8, left: 8, right: 8 }, pointerEvents: 'box-none' },
    ),
    {
      absolutePosition: { left: 0, right: 0, top: 0 },
      aspectRatio: 1,
      pointerEvents: 'box-none',
    },
  );

/**
 * Names of the actions in `spoken`. `satisfies` demands all four languages for each entry, yet
 * keeps the keys known, so that a mistyped `words.opn` fails to compile.
 */
const words = {
  add: { de: 'In den Warenkorb', en: 'Add to basket', fr: 'Ajouter au panier', nl: 'In mandje' },
  open: { de: 'Ansehen', en: 'View', fr: 'Voir', nl: 'Bekijken' },
  remove: { de: 'Eins weniger', en: 'One less', fr: 'Un de moins', nl: 'Eentje minder' },
} satisfies Record<string, Localized>;

/**
 * What a screen reader gets in place of the tile's separate parts. Prices are whole cents: 1250 /
 * 100 with two decimals reads "12.50 €", with a point in every language. Increment and decrement
 * use the same `pressCart` actions as the stepper, so both ways change the cart alike.
 */
const spoken = (id: string, product: Product, language: Language) => ({
  accessible: true,
  accessibilityRole: 'button',
  accessibilityLabel: `${product.name[language]}, ${product.unit[language]}, ${(product.price / 100).toFixed(2)} €`,
  accessibilityActions: [
    { name: 'activate', label: words.open[language], onAction: open(`product/${id}`) },
    {
      name: 'increment',
      label: words.add[language],
      onAction: pressCart('ADD', id, product),
    },
    {
      name: 'decrement',
      label: words.remove[language],
      onAction: pressCart('REMOVE', id, product),
    },
  ],
});

/** A product as the shop's shelves show it. The id differs from the product's on a very long wall. */
export function productTile(product: Product, language: Language, id = product.id): Model {
  // Looked up by the product's own id, not by `id`, so a repeated tile such as "milk-2" keeps its
  // promotion. The picture's source does the same. Without a promotion the label is left out.
  const promotion = promotions[product.id];
  // The ratio of 1 must match that of the box in `stepper`: both span the tile's width from its
  // top, which is what puts the stepper's buttons 8 above the picture's lower edge.
  const picture = box(
    column(
      [
        {
          type: 'REFERENCE_CONTAINER',
          id: 'selling-unit-image',
          child: {
            type: 'IMAGE',
            source: { id: product.id },
            height: 112,
            width: 112,
            resizeMode: 'CONTAIN',
          },
        },
        ...(promotion ? [label(promotion, language)] : []),
      ],
      { alignment: 'CENTER', distribution: 'CENTER', height: '100%', width: '100%' },
    ),
    { aspectRatio: 1, backgroundColor: 'GREY1', borderRadius: 12, width: '100%' },
  );
  // An old price turns the current one red and follows it crossed out. A promotion without one
  // changes only the label, and the price stays grey.
  const price = row(
    [
      { type: 'PRICE', price: product.price, color: promotion?.oldPrice ? 'RED1' : 'GREY5' },
      ...(promotion?.oldPrice
        ? [
            {
              type: 'PRICE',
              price: promotion.oldPrice,
              color: 'GREY3',
              fontSize: 14,
              isCrossed: true,
              diagonalLineWidth: 2,
            },
          ]
        : []),
    ],
    { spacing: 8 },
  );
  // The height is fixed whatever the text, so the name is held to two lines.
  const description = column(
    [
      price,
      text(product.name[language], 'SUBTITLE2', { numberOfLines: 2 }),
      text(grey(product.unit[language]), 'CAPTION1'),
    ],
    // Room for the alternatives that lie over it when the product is unavailable.
    { height: 98, padding: { top: 8 }, spacing: 2 },
  );

  // The stepper comes after the unavailability container because it has to lie over it, and stands
  // outside the touchable part, which opens the product. From here on `id` is used, so that
  // repeated tiles stay distinct.
  return column(
    [
      {
        type: 'TOUCHABLE',
        activeOpacity: 0.7,
        borderRadius: 12,
        onPress: open(`product/${id}`),
        testID: `ProductTile.${id}`,
        child: column([picture, description], { width: '100%' }),
      },
      {
        type: 'UNAVAILABILITY_CONTAINER',
        presentationStyle: 'SELLING_UNIT_REGULAR_TILE',
        sellingUnitId: id,
        color: '#ffffff',
        secondaryColor: '#f8f5f2',
      },
      stepper(id, product),
      {
        type: 'ACCESSIBILITY_CONTAINER',
        contentType: 'SELLING_UNIT',
        sellingUnitId: id,
        availableAccessibility: spoken(id, product, language),
        unavailableAccessibility: spoken(id, product, language),
      },
    ],
    { alignment: 'FILL', width: '100%' },
  );
}
