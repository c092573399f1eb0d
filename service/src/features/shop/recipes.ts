import type { Language, Localized } from '../../language';
import { box, column, grey, sides, text } from '../../markup';
import { block, leaf, type PageDocument, sheetPage, size } from '../../pages';
import type { Product } from '../products';
import { findProducts } from './categories';
import { formatPrice, margin } from './nodes';
import { productLine, stepper } from './productPages';
import { localized, texts } from './texts';

export interface Recipe {
  id: string;
  name: Localized;
  minutes: number;
  method: Localized;
  colour: string;
  ingredients: Product[];
}

export const recipes: Recipe[] = [
  {
    id: 'penne',
    name: localized(
      'Penne with mozzarella',
      'Penne met mozzarella',
      'Penne mit Mozzarella',
      'Penne à la mozzarella',
    ),
    minutes: 20,
    method: localized(
      'Boil the penne. Fry the mushrooms, add the sauce and let the mozzarella melt on top.',
      'Kook de penne. Bak de champignons, voeg de saus toe en laat de mozzarella erop smelten.',
      'Penne kochen. Champignons anbraten, Sauce dazugeben und den Mozzarella darauf schmelzen lassen.',
      'Cuisez les penne. Poêlez les champignons, ajoutez la sauce et laissez fondre la mozzarella.',
    ),
    colour: '#fbe3c8',
    ingredients: findProducts(['pasta', 'tomato-sauce', 'mozzarella', 'mushrooms']),
  },
  {
    id: 'bowl',
    name: localized(
      'Berry breakfast bowl',
      'Ontbijtkom met bessen',
      'Beeren-Bowl mit Müsli',
      'Bol de muesli aux baies',
    ),
    minutes: 5,
    method: localized(
      'Spoon the yoghurt into bowls. Top with muesli, fruit and a little honey.',
      'Schep de yoghurt in kommen. Verdeel de muesli, het fruit en wat honing erover.',
      'Joghurt in Schalen füllen. Müsli, Obst und etwas Honig darübergeben.',
      'Répartissez le yaourt dans des bols. Ajoutez le muesli, les fruits et un peu de miel.',
    ),
    colour: '#e6e1f7',
    ingredients: findProducts(['blueberries', 'yoghurt', 'muesli', 'bananas', 'honey']),
  },
  {
    id: 'stir-fry',
    name: localized(
      'Vegetable fried rice',
      'Gebakken rijst met groente',
      'Gebratener Gemüsereis',
      'Riz sauté aux légumes',
    ),
    minutes: 25,
    method: localized(
      'Boil the rice. Stir-fry the vegetables, then toss in the rice and two beaten eggs.',
      'Kook de rijst. Roerbak de groente en schep de rijst en twee geklopte eieren erdoor.',
      'Reis kochen. Gemüse anbraten, dann den Reis und zwei verquirlte Eier unterrühren.',
      'Cuisez le riz. Faites sauter les légumes, puis ajoutez le riz et deux œufs battus.',
    ),
    colour: '#dfeecb',
    ingredients: findProducts(['broccoli', 'rice', 'pepper', 'carrots', 'onions', 'eggs']),
  },
];

export const recipeSummary = ({ ingredients, minutes }: Recipe, language: Language) => {
  const total = ingredients.reduce((sum, { price }) => sum + price, 0);
  return `${minutes} min · ${formatPrice(total, language)}`;
};

/** The sheet closes at once. If the request then fails, the app rolls the cart back. */
const addIngredients = ({ id, ingredients }: Recipe) => {
  const operationId = `add-recipe-${id}`;
  const add = (product: Product) => ({ type: 'ADD', sellingUnitId: product.id, quantity: 1 });
  return {
    actionType: 'CLOSE',
    onNext: {
      actionType: 'MODIFY_CART',
      operationId,
      operations: ingredients.map((product) => ({
        ...add(product),
        sellingUnitPrice: product.price,
        deposit: product.deposit,
      })),
      onNext: {
        actionType: 'URL',
        path: 'cart/modify',
        payload: { operationId, operations: ingredients.map(add) },
      },
    },
  };
};

export const recipeSheet = (recipe: Recipe, language: Language): PageDocument =>
  sheetPage(
    'meal',
    block('recipe', [
      leaf(
        'introduction',
        column(
          [
            text(recipe.name[language], 'HEADER2', { accessibilityRole: 'header' }),
            text(grey(recipeSummary(recipe, language)), 'SUBTITLE2'),
            text(recipe.method[language], 'BODY2'),
          ],
          { padding: { ...sides(margin, 8), top: 24 }, spacing: 6, width: '100%' },
        ),
      ),
      ...recipe.ingredients.map((product) =>
        productLine(product, language, box(stepper(product, 36), { width: 104 })),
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
          onPress: addIngredients(recipe),
        },
        { backgroundColor: 'WHITE', padding: sides(margin, 12), width: '100%' },
      ),
      size(72),
    ),
  );
