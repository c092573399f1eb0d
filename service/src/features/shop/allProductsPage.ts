// A page of any length. Its first tiles come inline, and the others in slots that load on scroll.
import type { Language } from '../../language';
import { sides } from '../../markup';
import {
  block,
  callback,
  expression,
  fullScreenPage,
  leaf,
  type PageDocument,
  type PageNode,
  reload,
  size,
  stateBoundary,
  suspense,
} from '../../pages';
import { type Product, products } from '../products';
import { gap, gridTile, gridTileHeight, halfWidth, loadingTiles, margin, slotError } from './nodes';
import { texts } from './texts';

/** Both even, so that every batch ends with a full row. */
const INLINE_TILES = 20;
const TILES_PER_SLOT = 60;

/** Open pages share a slot by its id, so the id holds all that decides its content. */
const slotId = (start: number, count: number) => `products-${start}-of-${count}`;

/** A reload lays the list out again. The timer lets the tile that asks for it be painted first. */
const loadOnce = (start: number, count: number) =>
  callback(`() => {
    if (paging.requested >= ${start}) return;
    paging.requested = ${start};
    setTimeout(() => onZMLAction(${JSON.stringify(reload(slotId(start, count)))}), 50);
  }`);

/**
 * The tiles from `start` up to `end`. The first one loads the next slot, well before it is needed.
 * So does the last one, since a jump can skip the first. Beyond the catalog, the products repeat.
 */
const batch = (start: number, end: number, count: number, language: Language): PageNode => {
  const tiles = Array.from({ length: end - start }, (_, offset) => {
    const index = start + offset;
    const loadsNext = end < count && (index === start || index === end - 1);
    const product = products[index % products.length] as Product;
    return gridTile(`tile-${index}`, product, language, {
      onMount: loadsNext ? loadOnce(end, count) : undefined,
    });
  });
  return block(`tiles-${start}`, tiles, {
    padding: { ...sides(margin, 0), bottom: gap },
    spacing: gap,
  });
};

/** Takes no room until it is asked for. */
const slot = (start: number, count: number, language: Language): PageNode => {
  const id = slotId(start, count);
  const loading = loadingTiles(2, expression(halfWidth), language);
  const error = slotError(id, texts.moreFailed[language], language);
  return {
    ...suspense(id, {
      loading: leaf(`${id}-loading`, loading, size(gridTileHeight)),
      error: leaf(`${id}-error`, error, size(160)),
    }),
    pageConfig: { id: 'more-products', parameters: { count, start } },
  };
};

/** The content of the slot that begins at `start`. */
export const moreProducts = (start: number, count: number, language: Language): PageNode =>
  batch(start, Math.min(start + TILES_PER_SLOT, count), count, language);

/** With `whole`, every tile is inline: 5 MB for 1,000 of them. */
export const allProductsPage = (
  count: number,
  whole: boolean,
  language: Language,
): PageDocument => {
  const inline = whole ? count : Math.min(count, INLINE_TILES);
  const children = [batch(0, inline, count, language)];
  for (let start = inline; start < count; start += TILES_PER_SLOT) {
    children.push(slot(start, count, language));
  }
  return fullScreenPage(
    'all-products',
    stateBoundary(
      'paging',
      { requested: 0 },
      block('all-products', children, { padding: { top: 4 } }),
    ),
    { type: 'STATIC', title: texts.everything[language] },
  );
};
