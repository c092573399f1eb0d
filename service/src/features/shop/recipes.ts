/*
 * Holds the meals for the home page and builds the sheet that presents one of them. The list is
 * made once, when the module loads, by joining each recipe from the products feature with a colour
 * and a method written here. The sheet shows the summary and the method, then a line with a
 * stepper for each ingredient, and a footer button that adds the whole recipe.
 */
import type { Language, Localized } from '../../language';
import { box, column, grey, headingText, sides, text } from '../../markup';
import { block, leaf, type PageDocument, sheetPage, size } from '../../pages';
import { addRecipeAction, findRecipe, productToolbar, type Recipe } from '../products';
import { findProducts } from './categories';
import { margin } from './nodes';
import { productLine, stepper } from './productPages';
import { localized, texts } from './texts';

export interface Meal extends Recipe {
  colour: string;
  /**
   * Cooking instructions, shown on the sheet beneath the summary.
   */
  method: Localized;
}

/**
 * Returns a list of one or none, so that the spread in `meals` drops an id that `findRecipe` does
 * not know instead of leaving a hole. The copy is shallow: `productIds` is still the recipe's own
 * array, so changing it through a meal would change the recipe too.
 */
const meal = (recipeId: string, colour: string, method: Localized): Meal[] => {
  const recipe = findRecipe(recipeId);
  return recipe ? [{ ...recipe, colour, method }] : [];
};

/** The recipes on the home page. */
export const meals: Meal[] = [
  ...meal(
    'penne',
    '#fbe3c8',
    localized(
      'Boil the penne. Fry the mushrooms, add the sauce and let the mozzarella melt on top.',
      'Kook de penne. Bak de champignons, voeg de saus toe en laat de mozzarella erop smelten.',
      'Penne kochen. Champignons anbraten, Sauce dazugeben und den Mozzarella darauf schmelzen lassen.',
      'Cuisez les penne. Poêlez les champignons, ajoutez la sauce et laissez fondre la mozzarella.',
    ),
  ),
  ...meal(
    'stir-fry',
    '#dfeecb',
    localized(
      'Boil the rice. Stir-fry the vegetables, then toss in the rice and two beaten eggs.',
      'Kook de rijst. Roerbak de groente en schep de rijst en twee geklopte eieren erdoor.',
      'Reis kochen. Gemüse anbraten, dann den Reis und zwei verquirlte Eier unterrühren.',
      'Cuisez le riz. Faites sauter les légumes, puis ajoutez le riz et deux œufs battus.',
    ),
  ),
  ...meal(
    'sundae',
    '#e6e1f7',
    localized(
      'Stone the cherries. Scoop the ice cream into glasses and top with the fruit.',
      'Ontpit de kersen. Schep het ijs in glazen en verdeel het fruit erover.',
      'Kirschen entsteinen. Das Eis in Gläser füllen und die Früchte darübergeben.',
      'Dénoyautez les cerises. Servez la glace dans des coupes et ajoutez les fruits.',
    ),
  ),
  ...meal(
    'salad',
    '#fde0dc',
    localized(
      'Cut everything into chunks. Toss with oil, vinegar, salt and pepper.',
      'Snijd alles in stukken. Meng met olie, azijn, peper en zout.',
      'Alles in Stücke schneiden. Mit Öl, Essig, Salz und Pfeffer mischen.',
      'Coupez tout en morceaux. Assaisonnez d’huile, de vinaigre, de sel et de poivre.',
    ),
  ),
  ...meal(
    'asparagus',
    '#dcecf5',
    localized(
      'Peel and boil the asparagus and the potatoes. Serve with melted butter.',
      'Schil en kook de asperges en de aardappelen. Serveer met gesmolten boter.',
      'Spargel und Kartoffeln schälen und kochen. Mit zerlassener Butter servieren.',
      'Épluchez et cuisez les asperges et les pommes de terre. Servez avec du beurre fondu.',
    ),
  ),
];

/**
 * Takes any recipe, not only a `Meal`. The number counts product ids, not pieces: 20 minutes and
 * four ids give "20 min · 4 ingredients" in English.
 */
export const recipeSummary = ({ minutes, productIds }: Recipe, language: Language) =>
  `${minutes} min · ${productIds.length} ${texts.ingredients[language]}`;

/**
 * The ingredient controls are 104 wide, the width that `productLine` leaves room for. The footer's
 * 72 is the button's 48 plus 12 of padding above and below, so these numbers change together. A
 * stepper changes one product, while the footer button sends a single action for the whole recipe.
 */
export const recipeSheet = (recipe: Meal, language: Language): PageDocument =>
  sheetPage(
    'meal',
    block('recipe', [
      leaf(
        'introduction',
        column(
          [
            headingText(recipe.name[language], 'HEADER2'),
            text(grey(recipeSummary(recipe, language)), 'SUBTITLE2'),
            text(recipe.method[language], 'BODY2'),
          ],
          { padding: sides(margin, 8), spacing: 6, width: '100%' },
        ),
      ),
      ...findProducts(recipe.productIds).map((product) =>
        productLine(
          product,
          language,
          productToolbar(product, language, stepper(product, 36), { width: 104 }),
        ),
      ),
    ]),
    leaf(
      'footer',
      box(
        {
          type: 'FILLED_BUTTON',
          markdown: `#(WHITE)${texts.addIngredients[language]}#(WHITE)`,
          textType: 'SUBTITLE1',
          fillColor: 'GREEN1',
          height: 48,
          // The sheet closes at once. If the request then fails, the app rolls the cart back.
          onPress: { actionType: 'CLOSE', onNext: addRecipeAction(recipe) },
        },
        { backgroundColor: 'WHITE', padding: sides(margin, 12), width: '100%' },
      ),
      size(72),
    ),
  );
