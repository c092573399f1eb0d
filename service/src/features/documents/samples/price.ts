/*
 * Builds price models from amounts in whole cents, so 599 stands for 5.99 and 129900 for 1299.00.
 */
import { row, variants } from '../../../markup';

const amount = (cents: number, fields = {}) => ({ type: 'PRICE', price: cents, ...fields });

/**
 * A refund is written either as -250 or as 250 with isNegative. The reduced row sets the new 349
 * before the old 465, which is smaller, grey and crossed out.
 */
export const price = () =>
  variants('Price', {
    'small and large amounts': row([amount(5), amount(599), amount(129900, { fontSize: 32 })], {
      spacing: 24,
    }),
    'money back, by its amount and by its sign': row(
      [
        amount(-250),
        amount(250, { isNegative: true }),
        amount(1500, { color: 'GREEN1', priceSign: '+' }),
      ],
      { spacing: 24 },
    ),
    'with a currency': amount(1295, { hasCurrencySymbol: true }),
    reduced: row(
      [
        amount(349, { color: 'RED1' }),
        amount(465, { color: 'GREY3', diagonalLineWidth: 2, fontSize: 16, isCrossed: true }),
      ],
      { spacing: 12 },
    ),
    faded: amount(199, { opacity: 0.7 }),
  });
