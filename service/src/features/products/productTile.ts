import { formatPrice, type Language, type Localized } from '../../language';
import { box, column, grey, type Model, open, row, sides, text } from '../../markup';
import type { Product } from './catalog';
import { type Promotion, promotions } from './promotions';

/** For expressions: a product's entry in the app's cart, or undefined. */
export const unitInCart = (id: string) => `getGlobalState('cart').sellingUnits['${id}']`;
export const quantityInCart = (id: string) => `(${unitInCart(id)}?.quantity ?? 0)`;

/** Updates the cart optimistically, then sends the same operation to the service. */
export const modifyCartAction = (
  type: 'ADD' | 'REMOVE',
  id: string,
  { price, deposit }: Product,
) => {
  const operationId = `${type.toLowerCase()}-${id}`;
  const operation = { type, sellingUnitId: id, quantity: 1 };
  return {
    actionType: 'MODIFY_CART',
    operationId,
    operations: [{ ...operation, sellingUnitPrice: price, deposit }],
    onNext: {
      actionType: 'URL',
      path: 'cart/modify',
      payload: { operationId, operations: [operation] },
    },
  };
};

const show = (isVisible: boolean) => ({
  opacity: { type: 'TIMING', toValue: isVisible ? 1 : 0, duration: 200 },
  'transform[0].translateY': { type: 'TIMING', toValue: isVisible ? 0 : -8, duration: 200 },
});

/** The promotion label. The page selects its preset from the product's state in the cart. */
const label = ({ label: texts, colour }: Promotion, language: Language): Model =>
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
      child: box(text(`#(WHITE)${texts[language]}#(WHITE)`, 'CAPTION1'), {
        backgroundColor: colour,
        borderRadius: 6,
        padding: sides(6, 3),
      }),
    },
    { absolutePosition: { left: 8, top: 8 } },
  );

/** Names the product for screen readers: the buttons of all steppers have the same labels. */
export const productToolbar = (
  product: Product,
  language: Language,
  controls: Model,
  fields: object,
): Model =>
  box(controls, {
    accessibilityLabel: product.name[language],
    accessibilityRole: 'toolbar',
    ...fields,
  });

/** Overlays the bottom of the image, above the unavailability overlay. */
const stepper = (id: string, product: Product, language: Language): Model =>
  productToolbar(
    product,
    language,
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
        onIncrementPress: modifyCartAction('ADD', id, product),
        onDecrementPress: modifyCartAction('REMOVE', id, product),
      },
      { absolutePosition: { bottom: 8, left: 8, right: 8 }, pointerEvents: 'box-none' },
    ),
    {
      absolutePosition: { left: 0, right: 0, top: 0 },
      aspectRatio: 1,
      pointerEvents: 'box-none',
    },
  );

const actionLabels = {
  add: { de: 'In den Warenkorb', en: 'Add to basket', fr: 'Ajouter au panier', nl: 'In mandje' },
  open: { de: 'Ansehen', en: 'View', fr: 'Voir', nl: 'Bekijken' },
  remove: { de: 'Eins weniger', en: 'One less', fr: 'Un de moins', nl: 'Eentje minder' },
} satisfies Record<string, Localized>;

const accessibilityProps = (id: string, product: Product, language: Language) => ({
  accessible: true,
  accessibilityRole: 'button',
  accessibilityLabel: [
    product.name[language],
    product.unit[language],
    formatPrice(product.price, language),
    ...(promotions[id] ? [promotions[id].label[language]] : []),
  ].join(', '),
  accessibilityActions: [
    { name: 'activate', label: actionLabels.open[language], onAction: open(`product/${id}`) },
    {
      name: 'increment',
      label: actionLabels.add[language],
      onAction: modifyCartAction('ADD', id, product),
    },
    {
      name: 'decrement',
      label: actionLabels.remove[language],
      onAction: modifyCartAction('REMOVE', id, product),
    },
  ],
});

/** `id` overrides the selling unit id, for walls with more tiles than products. */
export function productTile(product: Product, language: Language, id = product.id): Model {
  const promotion = promotions[product.id];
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
  const description = column(
    [
      price,
      text(product.name[language], 'SUBTITLE2', { numberOfLines: 2 }),
      text(grey(product.unit[language]), 'CAPTION1'),
    ],
    // Leaves room for the alternatives overlay when the product is unavailable.
    { height: 98, padding: { top: 8 }, spacing: 2 },
  );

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
      stepper(id, product, language),
      {
        type: 'ACCESSIBILITY_CONTAINER',
        contentType: 'SELLING_UNIT',
        sellingUnitId: id,
        availableAccessibility: accessibilityProps(id, product, language),
        unavailableAccessibility: accessibilityProps(id, product, language),
      },
    ],
    { alignment: 'FILL', width: '100%' },
  );
}
