/*
 * Shows steppers for catalog products, each in a row with the product's name in the requested
 * language. The product lookup feeds both the name and the cart actions behind plus and minus.
 */
import type { Language } from '../../../language';
import { box, row, text, variants } from '../../../markup';
import { findProduct } from '../../products/catalog';
import { modifyCartAction } from '../../products/productTile';

const stepperOf = (id: string, fields = {}) => {
  const product = findProduct(id);
  // For an id outside the catalog the spread of undefined adds no press actions, yet the stepper
  // is still built. Fields come last and can override everything, showCollapsed included.
  return {
    type: 'STEPPER',
    color: '#4B8505',
    sellingUnitId: id,
    showCollapsed: true,
    ...(product && {
      onDecrementPress: modifyCartAction('REMOVE', id, product),
      onIncrementPress: modifyCartAction('ADD', id, product),
    }),
    ...fields,
  };
};

export const stepper = (language: Language) => {
  // An unknown product gets an empty name instead of an error.
  const line = (id: string, fields = {}) =>
    row(
      [
        text(findProduct(id)?.name[language] ?? '', 'SUBTITLE1'),
        box(stepperOf(id, fields), { width: 132 }),
      ],
      { distribution: 'SPACE_BETWEEN', width: '100%' },
    );
  return variants('Stepper', {
    'a lone plus while there is none': line('milk'),
    'large, with large figures': line('eggs', {
      borderRadius: 24,
      height: 48,
      textType: 'HEADER2',
    }),
    'in another colour': line('honey', { color: '#CE4A00' }),
    'nothing while there is none': line('tea', { showCollapsed: false }),
  });
};
