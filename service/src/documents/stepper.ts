/*
 * Shows the cart stepper in several looks, each on a line beside its product's name and wired to
 * real cart actions.
 */
import type { Language } from '../data/language';
import { productWithId } from '../data/products';
import { box, row, text, variants } from './elements';
import { pressCart } from './pressCart';

/**
 * `fields` is spread last, so it replaces the defaults: honey's colour wins over the green one.
 */
const stepperOf = (id: string, fields = {}) => {
  // An id without a product yields a stepper that has no press actions.
  const product = productWithId(id);
  return {
    type: 'STEPPER',
    color: '#4B8505',
    sellingUnitId: id,
    showCollapsed: true,
    ...(product && {
      onDecrementPress: pressCart('REMOVE', id, product),
      onIncrementPress: pressCart('ADD', id, product),
    }),
    ...fields,
  };
};

export const stepper = (language: Language) => {
  // For an unknown id the name falls back to an empty text.
  const line = (id: string, fields = {}) =>
    row(
      [
        text(productWithId(id)?.name[language] ?? '', 'SUBTITLE1'),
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
