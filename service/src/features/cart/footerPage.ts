/*
 * Builds the page at the end of the basket: a heading above a horizontal row of recipe cards. The
 * priced cart supplies the order lines, the subtotal and the minimum order value. From these the
 * heading picks its texts, and each card works out which ingredients its button still has to add.
 * Nothing is stored here, so every request renders the current cart.
 */
import type { ApiRequest } from '../../http';
import { formatPrice, type Language, type Localized } from '../../language';
import { box, column, grey, type Model, row, sides, text } from '../../markup';
import {
  block,
  expression,
  horizontalBlock,
  leaf,
  openPage,
  type PageDocument,
  size,
} from '../../pages';
import { addRecipeAction, quantityInCart, type Recipe, recipes } from '../products';
import { type OrderLine, priceCart } from './priceCart';

/**
 * The %s in a text is replaced with the formatted amount, so each translation needs exactly one.
 */
const texts = {
  recipes: {
    de: 'Was kochst du heute?',
    en: 'What’s for dinner?',
    fr: 'Une idée de repas\u00a0?',
    nl: 'Wat eten we vandaag?',
  },
  missing: {
    de: 'Noch %s bis zum Mindestbestellwert',
    en: '%s to go until the minimum order',
    fr: 'Encore %s avant le minimum',
    nl: 'Nog %s tot het minimumbedrag',
  },
  empty: {
    de: 'Dein Warenkorb ist noch leer',
    en: 'Your basket is still empty',
    fr: 'Votre panier est encore vide',
    nl: 'Je mandje is nog leeg',
  },
  startWithRecipe: {
    de: 'Fang doch mit einem Rezept an',
    en: 'Why not start with a recipe?',
    fr: 'Commencez par une recette',
    nl: 'Begin eens met een recept',
  },
  add: { de: 'Hinzufügen', en: 'Add', fr: 'Ajouter', nl: 'Voeg toe' },
  inBasket: {
    de: 'In deinem Warenkorb',
    en: 'In your basket',
    fr: 'Dans votre panier',
    nl: 'In je mandje',
  },
} satisfies Record<string, Localized>;

/** Without the ingredients that are in the basket for this recipe already. */
function withoutAdded(recipe: Recipe, lines: OrderLine[]): Recipe {
  // Only this recipe's own lines count. A cucumber that was added on its own does not satisfy the
  // salad.
  const added = lines
    .filter(({ recipeId }) => recipeId === recipe.id)
    .flatMap(({ articles }) => articles.map(({ product }) => product.id));
  // With only the pepper taken out of a salad, just the pepper is left to add. Once nothing is
  // missing, the whole recipe is returned, so the button does not end up with an empty list.
  const missing = recipe.productIds.filter((id) => !added.includes(id));
  return missing.length > 0 ? { ...recipe, productIds: missing } : recipe;
}

function recipeCard(recipe: Recipe, lines: OrderLine[], language: Language): Model {
  const name = recipe.name[language];
  // True from the first press on, before the service has responded.
  const isInBasket = recipe.productIds.map((id) => `${quantityInCart(id)} > 0`).join(' && ');
  const summary = row(
    [
      { type: 'IMAGE', source: { id: recipe.imageId }, height: 56, width: 56 },
      column(
        [
          text(name, 'SUBTITLE2', { numberOfLines: 2 }),
          text(grey(`${recipe.minutes} min`), 'CAPTION1'),
        ],
        { width: 128 },
      ),
    ],
    { height: 60, spacing: 8 },
  );
  // Hidden once each ingredient has a quantity above zero, wherever its units came from. The
  // action is stricter and looks at this recipe's lines only.
  const addButton = {
    type: 'FILLED_BUTTON',
    markdown: `#(WHITE)${texts.add[language]}#(WHITE)`,
    accessibilityLabel: `${texts.add[language]}, ${name}`,
    textType: 'SUBTITLE2',
    fillColor: 'GREEN1',
    borderRadius: 8,
    height: 36,
    onPress: addRecipeAction(withoutAdded(recipe, lines)),
    isHidden: expression(isInBasket),
  };
  // Takes the button's place: the condition is the exact opposite and the height the same, so the
  // card does not jump when they swap.
  const inBasket = column([text(`#(GREEN1)${texts.inBasket[language]}#(GREEN1)`, 'SUBTITLE2')], {
    alignment: 'CENTER',
    distribution: 'CENTER',
    height: 36,
    isHidden: expression(`!(${isInBasket})`),
  });
  // The summary, gap and button take 60 + 4 + 36 = 100 of the 120, which leaves 20 for padding.
  // The row of cards is given the same 120, so change these numbers together.
  return box(
    column(
      [
        {
          type: 'TOUCHABLE',
          onPress: openPage('recipe-ingredients', { id: recipe.id }),
          child: summary,
        },
        addButton,
        inBasket,
      ],
      { alignment: 'FILL', spacing: 4, width: '100%' },
    ),
    { backgroundColor: 'GREY1', borderRadius: 12, height: 120, padding: sides(10), width: '100%' },
  );
}

/** The basket gives it a height of 200. */
export function footerPage(request: ApiRequest): PageDocument {
  const { language } = request;
  const { lines, subtotal, minimumOrderValue } = priceCart(request);
  // Zero or negative once the minimum is reached, and then there is no hint. A subtotal of 2000
  // with a minimum of 3500 leaves 1500 to go.
  const missing = minimumOrderValue - subtotal;
  const toMinimum =
    missing > 0 && texts.missing[language].replace('%s', formatPrice(missing, language));
  // An empty cart gets the suggestion to start with a recipe, not the amount that is missing.
  const [title, hint] =
    lines.length === 0
      ? [texts.empty[language], texts.startWithRecipe[language]]
      : [texts.recipes[language], toMinimum];
  // The height is fixed and the texts sit at its end, so the cards stay in place with or without a
  // hint. Together with the cards it takes 68 + 120 = 188, within the 200 available.
  const heading = column([text(title, 'SUBTITLE1'), ...(hint ? [text(grey(hint), 'BODY2')] : [])], {
    distribution: 'END',
    height: 68,
    padding: { ...sides(16, 0), bottom: 12 },
    width: '100%',
  });
  const cards = recipes.map((recipe) =>
    leaf(`recipe-${recipe.id}`, recipeCard(recipe, lines, language), size(216)),
  );
  return {
    id: 'basket-footer-section-root',
    // It is embedded in the basket's list, so it does not end at the bottom of the screen.
    presentation: { style: { backgroundColor: 'WHITE', safeAreaEdges: { bottom: 'off' } } },
    body: block(
      'footer',
      [
        leaf('heading', heading, size(68)),
        horizontalBlock('recipes', 120, cards, { padding: sides(16, 0), spacing: 8 }),
      ],
      { overflow: 'HIDDEN' },
    ),
  };
}
