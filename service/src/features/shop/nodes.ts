// The parts that several of the shop's pages share.
import type { Language } from '../../language';
import { box, column, grey, headingText, type Model, row, sides, text } from '../../markup';
import { block, horizontalBlock, leaf, type PageNode, reload, size } from '../../pages';
import { type Product, productTile } from '../products';
import { texts } from './texts';

export const margin = 16;
export const gap = 12;
/**
 * Two tiles, the gap and both margins fill a row: with 2 * 16 + 12 = 44 taken off, a container of
 * 390 leaves 173 for each tile. It is text for the app to evaluate, as the service does not know
 * the width.
 */
export const halfWidth = `(CONTAINER_WIDTH - ${2 * margin + gap}) / 2`;

/** A tile is a square image above a description of this height. */
const descriptionHeight = 98;
export const rowTileWidth = 136;
/**
 * 136 + 98 = 234. The loading and error views of a slot for such a row need this height too.
 */
export const rowHeight = rowTileWidth + descriptionHeight;

export const image = (id: string, side: number): Model => ({
  type: 'IMAGE',
  source: { id },
  height: side,
  width: side,
  resizeMode: 'CONTAIN',
});

/** The image that flies to the basket. */
export const productImage = ({ id }: Product, side: number): Model => ({
  type: 'REFERENCE_CONTAINER',
  id: 'selling-unit-image',
  child: image(id, side),
});

/**
 * The given fields come last and so replace the defaults. It fills its parent, which must
 * therefore have a height of its own.
 */
export const centred = (children: Model[], fields = {}): Model =>
  column(children, {
    alignment: 'CENTER',
    distribution: 'CENTER',
    height: '100%',
    width: '100%',
    ...fields,
  });

/**
 * The fields come last here too, so a caller can replace the opacity, as the recipe cards do.
 */
export const touchable = (onPress: object, child: Model, fields = {}): Model => ({
  type: 'TOUCHABLE',
  accessibilityRole: 'button',
  activeOpacity: 0.7,
  onPress,
  child,
  ...fields,
});

export const link = (title: string, onPress: object): Model =>
  touchable(
    onPress,
    box(text(`#(GREEN1)${title}#(GREEN1)`, 'SUBTITLE2'), { padding: sides(4, 12) }),
  );

/** Makes a leaf a product tile: the app animates it, tracks it and caches its article at the host. */
export const sellingUnit = (product: Product, language: Language) => ({
  content: {
    type: 'SELLING_UNIT_TILE',
    sellingUnit: {
      id: product.id,
      name: product.name[language],
      displayPrice: product.price,
      deposit: product.deposit,
      unitQuantity: product.unit[language],
      imageId: product.id,
      decorators: [],
    },
    sellingUnitImageConfiguration: { id: product.id },
  },
  analytics: {
    contexts: [
      {
        schema: 'iglu:com.lumtor.shop/page_component/jsonschema/1-0-0',
        data: { type: 'product_tile', product_id: product.id },
      },
    ],
  },
});

/**
 * Later fields win, so a caller can replace anything that the product sets. The size has no
 * default here and must come from the caller.
 */
const tile = (id: string, product: Product, language: Language, fields: object): PageNode =>
  leaf(id, productTile(product, language), {
    ...sellingUnit(product, language),
    viewComponentType: 'PRODUCT_TILE',
    ...fields,
  });

/**
 * At a container width of 390 this is 173 + 98 = 271. The sum has no parentheses, so add them
 * before using it in a product or a quotient.
 */
export const gridTileHeight = `${halfWidth} + ${descriptionHeight}`;

export const gridTile = (id: string, product: Product, language: Language, fields = {}) =>
  tile(id, product, language, {
    ...size(gridTileHeight, halfWidth),
    ...fields,
  });

/** Two columns, for children that are `halfWidth` wide. */
export const grid = (id: string, children: PageNode[]): PageNode =>
  block(id, children, { padding: sides(margin, 4), spacing: gap });

/**
 * The id of the row precedes that of the product, so that two rows on one page can show the same
 * product.
 */
export const productRow = (id: string, products: Product[], language: Language): PageNode =>
  horizontalBlock(
    id,
    rowHeight,
    products.map((product) => tile(`${id}-${product.id}`, product, language, size(rowTileWidth))),
    { padding: sides(margin, 0), spacing: gap },
  );

/**
 * The white background hides the tiles that pass beneath a sticky heading. An accessory ends up at
 * the right edge, and the title is cut to one line to leave room for it.
 */
export const heading = (id: string, title: string, fields = {}, accessory?: Model): PageNode =>
  leaf(
    id,
    row(
      [headingText(title, 'HEADLINE1', { numberOfLines: 1 }), ...(accessory ? [accessory] : [])],
      {
        backgroundColor: 'WHITE',
        distribution: 'SPACE_BETWEEN',
        height: '100%',
        padding: sides(margin, 0),
        spacing: 8,
        width: '100%',
      },
    ),
    { ...size(52), ...fields },
  );

export const spacer = (id: string, height: number): PageNode =>
  leaf(id, box(undefined), size(height));

const placeholder = (width: unknown, height: unknown, borderRadius: number) =>
  box(undefined, { backgroundColor: 'GREY1', borderRadius, height, width });

/** A row of skeletons, for a slot that is loading its tiles. A width may be an expression. */
export const loadingTiles = (count: number, width: unknown, language: Language): Model => {
  // Follows the shape of a product tile: a square for the image, with two bars for the texts below
  // it.
  const skeleton = column(
    [placeholder(width, width, 12), placeholder(48, 16, 8), placeholder(104, 12, 6)],
    { spacing: 10 },
  );
  // The row repeats one and the same skeleton object, so a change to one would change them all.
  // What does not fit is cut off, and a screen reader gets the whole row as a single progress bar.
  return box(
    row(Array(count).fill(box(skeleton, { width })), { padding: sides(margin, 0), spacing: gap }),
    {
      accessible: true,
      accessibilityLabel: texts.loading[language],
      accessibilityRole: 'progressbar',
      overflow: 'hidden',
      width: '100%',
    },
  );
};

/**
 * `suspenseId` must be the id of the slot that shows this view, or the link would reload something
 * else.
 */
export const slotError = (suspenseId: string, message: string, language: Language): Model =>
  centred(
    [
      text(grey(message), 'BODY2', { textAlignment: 'CENTER' }),
      link(texts.reload[language], reload(suspenseId)),
    ],
    { padding: sides(32, 0) },
  );

/**
 * The id must have a `header-` drawing among the shop's images: that of a category, or `offers`.
 */
export const pictureHeader = (title: string, id: string) => ({
  type: 'DEFAULT',
  title,
  image: { imageId: `header-${id}`, height: 150 },
  padding: { top: 16, bottom: 8 },
});
