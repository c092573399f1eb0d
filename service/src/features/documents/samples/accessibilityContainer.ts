import type { Language } from '../../../language';
import { box, variants } from '../../../markup';
import { findProduct } from '../../products/catalog';
import { productTile } from '../../products/productTile';

/** Invisible. With a screen reader on, it stands in for the whole tile. */
export const accessibilityContainer = (language: Language) => {
  const oatDrink = findProduct('oat-drink');
  return variants('Accessibility container', {
    'one element for the whole tile': box(oatDrink && productTile(oatDrink, language), {
      width: '50%',
    }),
    'content that is no product': {
      type: 'ACCESSIBILITY_CONTAINER',
      contentType: 'RECIPE',
      availableAccessibility: { accessible: true, accessibilityLabel: 'Never read out' },
    },
  });
};
