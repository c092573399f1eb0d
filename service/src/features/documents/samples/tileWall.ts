/*
 * Builds product tiles keyed by id and lays them out as a wrapping grid under a localized title.
 * An omitted count reaches the tile builder as undefined, which triggers its default of one tile
 * per catalog product.
 */
import type { Language, Localized } from '../../../language';
import { box, column, document, type Model, row, sides, text } from '../../../markup';
import { products } from '../../products/catalog';
import { productTile } from '../../products/productTile';

const title: Localized = {
  de: 'Frisch für dich',
  en: 'Fresh for you',
  fr: 'Frais pour vous',
  nl: 'Vers voor jou',
};

/** Tiles by selling unit id. Beyond the catalog size, products repeat with suffixed ids. */
export const productTiles = (language: Language, count = products.length): Record<string, Model> =>
  Object.fromEntries(
    Array.from({ length: count }, (_, position) => {
      // The remainder keeps the index inside the catalog, so the cast holds as long as the catalog
      // is not empty.
      const product = products[position % products.length] as (typeof products)[number];
      const round = Math.floor(position / products.length);
      // With 10 products, position 3 keeps its plain id, and position 13 is the same product in
      // round 1 with the suffix -2. Without suffixes, repeats would overwrite each other in the
      // record.
      const id = round ? `${product.id}-${round + 1}` : product.id;
      return [id, productTile(product, language, id)];
    }),
  );

/** A two-column grid of product tiles. */
export const tileWall = (language: Language, count?: number) =>
  document(
    column(
      [
        box(text(title[language], 'HEADER2'), { padding: sides(8, 16) }),
        row(
          Object.values(productTiles(language, count)).map((tile) =>
            box(tile, { padding: { ...sides(8, 0), bottom: 8 }, width: '50%' }),
          ),
          { alignment: 'START', width: '100%', wrap: 'WRAP' },
        ),
      ],
      { backgroundColor: 'WHITE', padding: sides(8, 0), width: '100%' },
    ),
  );
