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
