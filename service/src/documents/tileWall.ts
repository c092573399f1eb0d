/*
 * Lays out product tiles under a title, as a document of any wished length.
 */
import type { Language, Localized } from '../data/language';
import { products } from '../data/products';
import { box, column, document, row, sides, text } from './elements';
import { productTile } from './productTile';

const title: Localized = {
  de: 'Frisch für dich',
  en: 'Fresh for you',
  fr: 'Frais pour vous',
  nl: 'Vers voor jou',
};

/** The whole range, two products in a row. A wall longer than that begins anew, with other ids. */
export const tileWall = (language: Language, count = products.length) => {
  // With 10 products, position 23 takes the product at index 3 in round 2, and its id ends in
  // "-3". Round 0 keeps the plain id, so ids stay distinct.
  const tiles = Array.from({ length: count }, (_, position) => {
    // The remainder stays within the list, which the compiler cannot tell; hence the cast.
    const product = products[position % products.length] as (typeof products)[number];
    const round = Math.floor(position / products.length);
    return productTile(product, language, round ? `${product.id}-${round + 1}` : product.id);
  });
  // Tiles of half the width, in a row that wraps, give the two columns.
  return document(
    column(
      [
        box(text(title[language], 'HEADER2'), { padding: sides(8, 16) }),
        row(
          tiles.map((tile) => box(tile, { padding: { ...sides(8, 0), bottom: 8 }, width: '50%' })),
          { alignment: 'START', width: '100%', wrap: 'WRAP' },
        ),
      ],
      { backgroundColor: 'WHITE', padding: sides(8, 0), width: '100%' },
    ),
  );
};
