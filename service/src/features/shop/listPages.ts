/*
 * Builds the category page and the offers page from the same section nodes. Only the category page
 * has filters, and they work without another request: the page holds all its tiles, and each
 * heading and tile carries an expression that hides it for the filters it does not match. A chip
 * only writes `filter.selected`, which these expressions read, so both must lie inside the
 * `filter` state boundary.
 */
import type { Language } from '../../language';
import { box, grey, row, sides, text } from '../../markup';
import {
  block,
  callback,
  expression,
  fullScreenPage,
  leaf,
  type PageDocument,
  size,
  stateBoundary,
} from '../../pages';
import { bundles, type Product, products, promotions } from '../products';
import { type Category, findProducts, productsOf, type Section } from './categories';
import { centred, grid, gridTile, heading, margin, pictureHeader, touchable } from './nodes';
import { texts } from './texts';

export const isOnOffer = ({ id }: Product) => id in promotions;

/**
 * The ids end up inside single quotes in expressions, so they must not contain one. `all` is also
 * the initial state of the category page. The price limit is exclusive: 199 is cheap, 200 is not.
 */
const filters = [
  { id: 'all', label: texts.filterAll, matches: () => true },
  { id: 'offers', label: texts.filterOffers, matches: isOnOffer },
  { id: 'cheap', label: texts.filterCheap, matches: ({ price }: Product) => price < 200 },
];

/** An expression that is true while the selected filter matches none of the products. */
const noneMatches = (candidates: Product[]): string =>
  filters
    .filter(({ matches }) => !candidates.some(matches))
    .map(({ id }) => `filter.selected === '${id}'`)
    .join(' || ') || 'false';

const filterBar = (language: Language) => {
  const chips = filters.map(({ id, label }) => {
    // Stringifying the two values quotes and escapes them, so a label with an apostrophe or a
    // quote cannot break the expression.
    const ifSelected = (selected: string, other: string) =>
      expression(
        `filter.selected === '${id}' ? ${JSON.stringify(selected)} : ${JSON.stringify(other)}`,
      );
    const markdown = ifSelected(`#(WHITE)${label[language]}#(WHITE)`, label[language]);
    return touchable(
      callback(`() => filter.selected = '${id}'`),
      box(text('', 'SUBTITLE2', { markdown }), {
        backgroundColor: ifSelected('GREY5', 'GREY1'),
        borderRadius: 20,
        padding: sides(14, 10),
      }),
      {
        accessibilityLabel: ifSelected(
          `${label[language]}, ${texts.selected[language]}`,
          label[language],
        ),
        borderRadius: 20,
        testID: `Filter.${id}`,
      },
    );
  });
  return leaf(
    'filters',
    row(chips, { height: '100%', padding: sides(margin, 0), spacing: 8, width: '100%' }),
    size(48),
  );
};

/**
 * The heading gets its fields from all products of the section and a tile from its own product
 * alone. A heading therefore stays as long as one of its tiles does.
 */
const sectionNodes = (section: Section, language: Language, fieldsFor = (_: Product[]) => ({})) => [
  heading(`heading-${section.id}`, section.name[language], {
    sticky: true,
    viewComponentType: 'HEADING',
    ...fieldsFor(section.products),
  }),
  grid(
    `section-${section.id}`,
    section.products.map((product) =>
      gridTile(`tile-${product.id}`, product, language, fieldsFor([product])),
    ),
  ),
];

export const categoryPage = (category: Category, language: Language): PageDocument => {
  // A product of 250 without a promotion is hidden for `offers` and for `cheap`. One of 150 with a
  // promotion gets 'false' and always shows.
  const hideUnmatched = (candidates: Product[]) => ({
    isHidden: expression(noneMatches(candidates)),
  });
  // Shows exactly when every product of the category is hidden. The parentheses matter, as the
  // negation would otherwise apply to the first comparison only.
  const emptyState = leaf(
    'no-matches',
    centred([text(grey(texts.noMatches[language]), 'BODY1', { textAlignment: 'CENTER' })], {
      padding: sides(32),
    }),
    { ...size(160), isHidden: expression(`!(${noneMatches(productsOf(category))})`) },
  );
  return fullScreenPage(
    'category',
    stateBoundary(
      'filter',
      { selected: 'all' },
      block('category', [
        filterBar(language),
        ...category.sections.flatMap((section) => sectionNodes(section, language, hideUnmatched)),
        emptyState,
      ]),
    ),
    pictureHeader(category.name[language], category.id),
  );
};

export const offersPage = (language: Language): PageDocument => {
  const single = { id: 'single', name: texts.moreOffers, products: products.filter(isOnOffer) };
  // Adds the label to the name in the requested language alone, the only one this page reads.
  const sets = bundles.map(({ id, label, name, productIds }) => ({
    id,
    name: { ...name, [language]: `${name[language]} · ${label[language]}` },
    products: findProducts(productIds),
  }));
  return fullScreenPage(
    'offers',
    block(
      'offers',
      [...sets, single].flatMap((section) => sectionNodes(section, language)),
    ),
    pictureHeader(texts.offers[language], 'offers'),
  );
};
