import type { Localized } from '../../language';
import { findProduct } from './catalog';

/** Its ingredients form a group in the basket. */
export interface Recipe {
  id: string;
  name: Localized;
  imageId: string;
  minutes: number;
  productIds: string[];
}

export const recipes: readonly Recipe[] = [
  {
    id: 'salad',
    name: { de: 'Sommersalat', en: 'Summer salad', fr: 'Salade d’été', nl: 'Zomersalade' },
    imageId: 'tomatoes',
    minutes: 15,
    productIds: ['tomatoes', 'cucumber', 'pepper'],
  },
  {
    id: 'asparagus',
    name: {
      de: 'Spargel mit Kartoffeln',
      en: 'Asparagus and potatoes',
      fr: 'Asperges et pommes de terre',
      nl: 'Asperges met aardappelen',
    },
    imageId: 'asparagus',
    minutes: 35,
    productIds: ['asparagus', 'potatoes', 'butter'],
  },
  {
    id: 'sundae',
    name: { de: 'Eisbecher', en: 'Fruit sundae', fr: 'Coupe glacée', nl: 'IJscoupe' },
    imageId: 'ice-cream',
    minutes: 5,
    productIds: ['blueberries', 'ice-cream', 'cherries'],
  },
  {
    id: 'penne',
    name: {
      de: 'Penne mit Mozzarella',
      en: 'Penne with mozzarella',
      fr: 'Penne à la mozzarella',
      nl: 'Penne met mozzarella',
    },
    imageId: 'pasta',
    minutes: 20,
    productIds: ['pasta', 'tomato-sauce', 'mozzarella', 'mushrooms'],
  },
  {
    id: 'stir-fry',
    name: {
      de: 'Gebratener Gemüsereis',
      en: 'Vegetable fried rice',
      fr: 'Riz sauté aux légumes',
      nl: 'Gebakken groenterijst',
    },
    imageId: 'rice',
    minutes: 25,
    productIds: ['broccoli', 'rice', 'pepper', 'carrots', 'onions', 'eggs'],
  },
];

export const findRecipe = (id: unknown) => recipes.find((recipe) => recipe.id === id);

/** Adds one of each ingredient: optimistically, then at the service. */
export function addRecipeAction({ id, productIds }: Recipe) {
  const operationId = `add-recipe-${id}`;
  const operations = productIds.map((sellingUnitId) => ({
    type: 'ADD',
    sellingUnitId,
    quantity: 1,
    contexts: [{ type: 'RECIPE', recipeId: id }],
  }));
  return {
    actionType: 'MODIFY_CART',
    operationId,
    operations: operations.map((operation) => {
      const product = findProduct(operation.sellingUnitId);
      const charged = product?.unavailable ? undefined : product;
      return { ...operation, sellingUnitPrice: charged?.price ?? 0, deposit: charged?.deposit };
    }),
    onNext: { actionType: 'URL', path: 'cart/modify', payload: { operationId, operations } },
  };
}
