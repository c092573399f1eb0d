// The pages that the basket's groups and the promotion cloud link to.
import type { Language, Localized } from '../../language';
import { block, fullScreenPage } from '../../pages';
import { bundles, findProduct, findRecipe, promotions } from '../products';
import { findProducts } from './categories';
import { grid, gridTile } from './nodes';

const productSetPage = (id: string, title: Localized, productIds: string[], language: Language) => {
  const tiles = findProducts(productIds).map((product) => gridTile(product.id, product, language));
  return fullScreenPage(id, block(id, [grid('tiles', tiles)]), {
    type: 'STATIC',
    title: title[language],
  });
};

export function recipeIngredientsPage(id: string, language: Language) {
  const recipe = findRecipe(id);
  return recipe && productSetPage('recipe-ingredients', recipe.name, recipe.productIds, language);
}

/** `id` names a bundle, or a product with a promotion. */
export function offerProductsPage(id: string, language: Language) {
  const bundle = bundles.find((each) => each.id === id);
  const title = bundle?.name ?? (findProduct(id) && promotions[id]?.label);
  return title && productSetPage('offer-products', title, bundle?.productIds ?? [id], language);
}
