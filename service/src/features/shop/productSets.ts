// The pages that the basket's groups and the promotion cloud link to.
import type { Language } from '../../language';
import { block, fullScreenPage } from '../../pages';
import { bundles, findProduct, findRecipe, promotions } from '../products';
import { findProducts } from './categories';
import { grid, gridTile, pictureHeader } from './nodes';

const productSetPage = (
  id: string,
  header: Record<string, unknown>,
  productIds: string[],
  language: Language,
) => {
  const tiles = findProducts(productIds).map((product) => gridTile(product.id, product, language));
  return fullScreenPage(id, block(id, [grid('tiles', tiles)]), header);
};

export function recipeIngredientsPage(id: string, language: Language) {
  const recipe = findRecipe(id);
  if (!recipe) return undefined;
  const header = { type: 'STATIC', title: recipe.name[language] };
  return productSetPage('recipe-ingredients', header, recipe.productIds, language);
}

/** `id` names a bundle, or a product with a promotion. */
export function offerProductsPage(id: string, language: Language) {
  const bundle = bundles.find((each) => each.id === id);
  const title = bundle?.name ?? (findProduct(id) && promotions[id]?.label);
  if (!title) return undefined;
  // The promotion cloud stays open over this page. It covers the picture, not a tile's stepper.
  const header = pictureHeader(title[language], 'offers');
  return productSetPage('offer-products', header, bundle?.productIds ?? [id], language);
}
