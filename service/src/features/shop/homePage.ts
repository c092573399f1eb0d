/*
 * Builds the home page as one tree of nodes for a given language: a row of offers, a stack of
 * recipe cards, a grid of categories and a row of recommendations. All but the recommendations
 * come with the page. Their place is a slot that starts in its loading state, and the page asks
 * for its content as soon as it mounts. The slot, the reload and the link in the error view must
 * all use the id `recommendations`, or the content never reaches its place.
 */
import type { Language } from '../../language';
import { box, column, icon, row, sides, text } from '../../markup';
import {
  block,
  fullScreenPage,
  horizontalBlock,
  leaf,
  openPage,
  openSheet,
  type PageDocument,
  type PageNode,
  reload,
  size,
  suspense,
} from '../../pages';
import { products } from '../products';
import { type Category, categories, findProducts } from './categories';
import { isOnOffer } from './listPages';
import {
  centred,
  grid,
  halfWidth,
  heading,
  image,
  link,
  loadingTiles,
  margin,
  productRow,
  rowHeight,
  rowTileWidth,
  slotError,
  spacer,
  touchable,
} from './nodes';
import { type Meal, meals, recipeSummary } from './recipes';
import { texts } from './texts';

/**
 * Used for the cards and for the row that holds them, so that a card fills the row exactly.
 */
const cardHeight = 168;
/** Leaves room for the edges of the cards behind it. */
const cardWidth = 'CONTAINER_WIDTH - 56';

/**
 * Shows at most three of the recipe's products, the first ones in its list. The full height with
 * SPACE_BETWEEN keeps the texts at the top and the images at the bottom, whatever the length of
 * the summary. The card lies in a horizontal block, so its single size is a width.
 */
const recipeCard = (recipe: Meal, language: Language): PageNode =>
  leaf(
    `recipe-${recipe.id}`,
    touchable(
      openSheet('meal', { id: recipe.id }),
      box(
        column(
          [
            column(
              [
                text(recipe.name[language], 'HEADLINE1', { numberOfLines: 1 }),
                text(recipeSummary(recipe, language), 'BODY2'),
              ],
              { spacing: 2 },
            ),
            row(
              recipe.productIds.slice(0, 3).map((id) => image(id, 76)),
              { distribution: 'CENTER', width: '100%' },
            ),
          ],
          { distribution: 'SPACE_BETWEEN', height: '100%', padding: sides(16), width: '100%' },
        ),
        { backgroundColor: recipe.colour, borderRadius: 16, height: cardHeight, width: '100%' },
      ),
      // A translucent card would show the cards behind it.
      { activeOpacity: 1, activeScale: 0.98, borderRadius: 16 },
    ),
    size(cardWidth),
  );

/**
 * The animation needs the same width as the cards themselves. The insets add up to the 56 that
 * `cardWidth` leaves free: 16 on the left and 40 on the right. In a container of 390, a card is
 * 334 wide.
 */
const recipeStack = (language: Language): PageNode =>
  horizontalBlock(
    'recipes',
    cardHeight,
    meals.map((recipe) => recipeCard(recipe, language)),
    {
      scrollAnimationStyle: {
        width: cardWidth,
        spacing: 20,
        scaleDecrement: 0.05,
        contentInset: { left: margin, right: 56 - margin },
      },
    },
  );

/**
 * Half a row wide, to fit the two columns of `grid`. The height of 136 stands both in the leaf's
 * size and in the coloured box, and the two must stay equal for the colour to fill the card.
 */
const categoryCard = ({ colour, id, imageIds, name }: Category, language: Language): PageNode =>
  leaf(
    `category-${id}`,
    touchable(
      openPage('category', { id }),
      box(
        centred(
          [
            image(imageIds[0] ?? '', 80),
            text(name[language], 'SUBTITLE2', { numberOfLines: 2, textAlignment: 'CENTER' }),
          ],
          { padding: sides(8, 0), spacing: 4 },
        ),
        { backgroundColor: colour, borderRadius: 16, height: 136, width: '100%' },
      ),
      { borderRadius: 16 },
    ),
    { ...size(136, halfWidth), viewComponentType: 'CATEGORY_CARD' },
  );

/**
 * Follows the category cards in the same grid, but gives only a height and so is not held to half
 * the width. It opens the page without parameters, and the service then takes the length of the
 * catalog as the count and sends the later tiles in slots.
 */
const allProductsLink = (language: Language): PageNode =>
  leaf(
    'all-products',
    touchable(
      openPage('all-products'),
      box(
        row([text(texts.everything[language], 'SUBTITLE1'), icon('rightChevron', 14)], {
          distribution: 'SPACE_BETWEEN',
          height: '100%',
          padding: sides(16, 0),
          width: '100%',
        }),
        { backgroundColor: 'GREY1', borderRadius: 16, height: 56, width: '100%' },
      ),
      { borderRadius: 16 },
    ),
    size(56),
  );

const recommendationsSlot = (language: Language): PageNode => {
  // Three skeletons of 136, two gaps of 12 and two margins of 16 make 464, which is wider than
  // most phones held upright. The row cuts off the rest.
  const loading = loadingTiles(3, rowTileWidth, language);
  // Gets the id of the slot, so that its link reloads this slot and not the page.
  const error = slotError('recommendations', texts.recommendedFailed[language], language);
  // All three states have one height, so that the page does not jump.
  return suspense('recommendations', {
    loading: leaf('recommendations-loading', loading, size(rowHeight)),
    error: leaf('recommendations-error', error, size(rowHeight)),
  });
};

/** The content of the home page's slot. */
export const recommendations = (language: Language): PageNode =>
  productRow(
    'recommended',
    findProducts([
      'apples',
      'milk',
      'bread',
      'asparagus',
      'eggs',
      'bananas',
      'orange-juice',
      'coffee',
    ]),
    language,
  );

/**
 * The order of the children is the order on the screen. A product may be both on offer and
 * recommended: its tiles still differ in id, because `productRow` puts the id of the row in front,
 * as in `offers-milk` and `recommended-milk`.
 */
export const homePage = (language: Language): PageDocument =>
  fullScreenPage(
    'home',
    block(
      'home',
      [
        heading(
          'offers-heading',
          texts.offers[language],
          {},
          link(texts.seeAll[language], openPage('offers')),
        ),
        productRow('offers', products.filter(isOnOffer), language),
        heading('recipes-heading', texts.inspiration[language]),
        recipeStack(language),
        spacer('after-recipes', 16),
        heading('categories-heading', texts.categories[language]),
        grid('categories', [
          ...categories.map((category) => categoryCard(category, language)),
          allProductsLink(language),
        ]),
        spacer('after-categories', 12),
        heading('recommendations-heading', texts.recommended[language]),
        recommendationsSlot(language),
      ],
      {},
      { onMount: reload('recommendations') },
    ),
    {
      type: 'DEFAULT',
      title: texts.home[language],
      image: { imageId: 'header-home', height: 168 },
      // Without a bar, the header adds a bar's height above the title.
      padding: { top: 16, bottom: 0 },
    },
  );
