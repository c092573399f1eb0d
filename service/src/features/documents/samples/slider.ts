/*
 * Builds sliders from one template whose value is 40; the persons variant replaces it with 4, to
 * fit its range of 1 to 6.
 */
import { box, icon, sides, variants } from '../../../markup';

const bar = (fields = {}) => ({
  type: 'SLIDER',
  accessibilityLabel: 'Amount',
  trackActiveColor: 'GREEN1',
  trackBackgroundColor: 'GREY2',
  trackHeight: 4,
  value: 40,
  width: 288,
  ...fields,
});

export const slider = () =>
  variants('Slider', {
    plain: bar(),
    'with a custom thumb, from 1 to 6 persons': bar({
      max: 6,
      min: 1,
      thumbComponent: box(icon('people', 20, { color: 'WHITE' }), {
        backgroundColor: 'GREEN1',
        borderRadius: 18,
        padding: sides(8),
      }),
      value: 4,
    }),
    disabled: bar({ disabled: true }),
  });
