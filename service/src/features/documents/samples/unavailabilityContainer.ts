/*
 * Shows how a sold-out product looks in a regular tile, in mini and wide tiles and on a detail
 * page. A button at the top runs an action that sets a cart in which asparagus is unavailable,
 * with a label and replacements. The covers refer to that product by the same id, so the id in the
 * cart and in the covers must stay alike.
 */
import type { Language } from '../../../language';
import { box, column, row, variants } from '../../../markup';
import { findProduct } from '../../products/catalog';
import { productTile } from '../../products/productTile';

/** Availability comes from the cart, so this action sets one. */
const sellOut = {
  actionType: 'SET_CART',
  cart: {
    checkoutTotalPrice: 0,
    sellingUnits: {
      asparagus: {
        quantity: 1,
        availabilityStatus: {
          type: 'UNAVAILABLE',
          deeplink: 'alternatives/asparagus',
          label: 'Back next week',
          reason: 'OUT_OF_STOCK',
          replacements: ['broccoli', 'carrots', 'yoghurt'].map((other) => ({
            imageId: other,
            sellingUnitId: other,
          })),
        },
      },
    },
    sellingUnitsTotalPrice: 0,
  },
};

/**
 * Only the style and the extra fields vary; as fields are spread last, a variant can swap the
 * white for a translucent or an orange colour.
 */
const cover = (presentationStyle: string, fields = {}) => ({
  type: 'UNAVAILABILITY_CONTAINER',
  color: '#ffffff',
  presentationStyle,
  secondaryColor: '#f8f5f2',
  sellingUnitId: 'asparagus',
  ...fields,
});

/**
 * The cover follows the image in the same column and comes after it in drawing order. At height
 * 112, a width of 112 gives the square mini tile and 216 the wide one.
 */
const picture = (width: number, presentationStyle: string, fields = {}) =>
  box(
    column(
      [
        {
          type: 'IMAGE',
          height: 80,
          resizeMode: 'CONTAIN',
          source: { id: 'asparagus' },
          width: 80,
        },
        cover(presentationStyle, fields),
      ],
      { alignment: 'CENTER', distribution: 'CENTER', height: '100%', width: '100%' },
    ),
    { backgroundColor: 'GREY1', borderRadius: 10, height: 112, width },
  );

export const unavailabilityContainer = (language: Language) => {
  // flatMap lets an id that is not in the catalog vanish from the row, where map would leave a
  // hole. Milk stays available in the cart action, for comparison.
  const tiles = ['asparagus', 'milk'].flatMap((id) => {
    const product = findProduct(id);
    return product ? [box(productTile(product, language), { width: 136 })] : [];
  });
  return variants('Unavailability container', {
    'shows nothing until products sell out': row([
      { type: 'TEXT_BUTTON', onPress: sellOut, style: 'PRIMARY', title: 'Sell out the asparagus' },
    ]),
    'regular tile': row(tiles, { alignment: 'START', spacing: 15 }),
    'mini tile, wide tile': row(
      [
        picture(112, 'SELLING_UNIT_MINI_TILE'),
        picture(216, 'SELLING_UNIT_WIDE_TILE', { color: 'rgba(255, 255, 255, 0.7)' }),
      ],
      { spacing: 15, wrap: 'WRAP' },
    ),
    'detail page': cover('SELLING_UNIT_DETAIL_PAGE', {
      color: '#CE4A00',
      sellingUnitIds: ['asparagus', 'milk'],
    }),
  });
};
