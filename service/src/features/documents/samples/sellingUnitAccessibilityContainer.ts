/*
 * Wraps a product name in a container that carries the selling unit id milk.
 */
import { text, variants } from '../../../markup';

export const sellingUnitAccessibilityContainer = () =>
  variants('Selling unit accessibility container', {
    'no more than its child': {
      type: 'SELLING_UNIT_ACCESSIBILITY_CONTAINER',
      sellingUnitId: 'milk',
      child: text('Semi-skimmed milk', 'SUBTITLE1'),
    },
  });
