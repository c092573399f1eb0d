// The parts that several of the shop's pages share.
import type { Language } from '../../language';
import { box, column, type Model, row, sides, text } from '../../markup';
import { block, horizontalBlock, leaf, type PageNode, size } from '../../pages';
import { type Product, productTile } from '../products';

export const margin = 16;
export const gap = 12;
export const halfWidth = `(CONTAINER_WIDTH - ${2 * margin + gap}) / 2`;

/** A tile is a square image above a description of this height. */
const descriptionHeight = 98;
export const rowTileWidth = 136;
export const rowHeight = rowTileWidth + descriptionHeight;

export const formatPrice = (cents: number, language: Language) =>
  new Intl.NumberFormat(language, { style: 'currency', currency: 'EUR' }).format(cents / 100);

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

export const centred = (children: Model[], fields = {}): Model =>
  column(children, {
    alignment: 'CENTER',
    distribution: 'CENTER',
    height: '100%',
    width: '100%',
    ...fields,
  });

export const touchable = (onPress: object, child: Model, fields = {}): Model => ({
  type: 'TOUCHABLE',
  accessibilityRole: 'button',
  activeOpacity: 0.7,
  onPress,
  child,
  ...fields,
});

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

const tile = (id: string, product: Product, language: Language, fields: object): PageNode =>
  leaf(id, productTile(product, language), {
    ...sellingUnit(product, language),
    viewComponentType: 'PRODUCT_TILE',
    ...fields,
  });

export const gridTile = (id: string, product: Product, language: Language, fields = {}) =>
  tile(id, product, language, {
    ...size(`${halfWidth} + ${descriptionHeight}`, halfWidth),
    ...fields,
  });

/** Two columns, for children that are `halfWidth` wide. */
export const grid = (id: string, children: PageNode[]): PageNode =>
  block(id, children, { padding: sides(margin, 4), spacing: gap });

export const productRow = (id: string, products: Product[], language: Language): PageNode =>
  horizontalBlock(
    id,
    rowHeight,
    products.map((product) => tile(`${id}-${product.id}`, product, language, size(rowTileWidth))),
    { padding: sides(margin, 0), spacing: gap },
  );

export const heading = (id: string, title: string, fields = {}, accessory?: Model): PageNode =>
  leaf(
    id,
    row(
      [
        text(title, 'HEADLINE1', { accessibilityRole: 'header', flexShrink: 1, numberOfLines: 1 }),
        ...(accessory ? [accessory] : []),
      ],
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
