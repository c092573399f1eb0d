/*
 * Builds tappable rows that open the orders, each with a label and a chevron. The variants change
 * one property at a time, opacity, colour, scale or disabled, so that each press effect can be
 * seen alone.
 */
import { icon, open, row, sides, text, variants } from '../../../markup';

const link = (label: string, fields = {}) => ({
  type: 'TOUCHABLE',
  backgroundColor: 'GREY1',
  borderRadius: 12,
  onPress: open('orders'),
  child: row([text(label, 'SUBTITLE1'), icon('rightChevron', 12, { color: 'GREY3' })], {
    distribution: 'SPACE_BETWEEN',
    padding: sides(16, 14),
  }),
  ...fields,
});

export const touchable = () =>
  variants('Touchable', {
    'fades while pressed': link('Earlier orders', { activeOpacity: 0.5 }),
    'changes its colour': link('Favourites', { activeColor: 'GREEN2' }),
    shrinks: link('Recipes of the week', { activeScale: 0.95 }),
    disabled: link('Order again', { disabled: true }),
  });
