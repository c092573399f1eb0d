import { commonErrors, type Feature, invalidData, route } from '../../http';
import type { Language, Localized } from '../../language';
import { findProduct, type Product, products } from './catalog';
import { packages } from './images/packages';
import { produce } from './images/produce';

export {
  modifyCartAction,
  productTile,
  productToolbar,
  quantityInCart,
  unitInCart,
} from './productTile';
export { type Bundle, bundles, promotions } from './promotions';
export { addRecipeAction, findRecipe, type Recipe, recipes } from './recipes';
export { findProduct, type Product, products };

const unavailableLabel: Localized = {
  de: 'Nicht verfügbar',
  en: 'Not available',
  fr: 'Indisponible',
  nl: 'Niet beschikbaar',
};

export function availabilityOf({ id, unavailable }: Product, language: Language) {
  if (!unavailable) return { type: 'AVAILABLE' };
  return {
    type: 'UNAVAILABLE',
    label: unavailableLabel[language],
    deeplink: `alternatives/${id}`,
    reason: unavailable.reason,
    replacements: unavailable.replacements.map((other) => ({
      sellingUnitId: other,
      imageId: other,
    })),
  };
}

/** Looks up a selling unit id from a request body. */
export function requireProduct(id: string): Product {
  const product = findProduct(id);
  if (!product) throw invalidData(['selling_unit_id'], 'No such selling unit');
  return product;
}

function toProductResponse(product: Product, language: Language) {
  return {
    id: product.id,
    imageId: product.id,
    name: product.name[language],
    unitQuantity: product.unit[language],
    price: product.price,
    deposit: product.deposit,
    availabilityStatus: availabilityOf(product, language),
  };
}

export const productsFeature: Feature = {
  images: { ...produce, ...packages },
  routes: [
    route('GET api/products', { access: 'public' }, ({ language }) =>
      products.map((product) => toProductResponse(product, language)),
    ),
    route('GET api/products/:id', { access: 'public' }, ({ params, language }) => {
      const product = findProduct(params.id ?? '');
      if (!product) throw commonErrors.NOT_FOUND('No such product');
      return toProductResponse(product, language);
    }),
  ],
};
