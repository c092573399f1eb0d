import * as v from 'valibot';
import { type ApiRequest, commonErrors, nonBlank, route } from '../../http';
import type { Language, Localized } from '../../language';
import { box, column, document, grey, type Model, open, row, sides, text } from '../../markup';
import {
  addRecipeAction,
  bundles,
  findProduct,
  findRecipe,
  productTile,
  promotions,
  type Recipe,
  recipes,
} from '../products';
import { priceCart } from './priceCart';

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
  add: { de: 'Hinzufügen', en: 'Add', fr: 'Ajouter', nl: 'Voeg toe' },
} satisfies Record<string, Localized>;

const leaf = (id: string, component: Model, fields: object) => ({
  id,
  type: 'ZML',
  zml: document(component),
  ...fields,
});

const flow = (id: string, layout: object, children: object[], fields: object = {}) => ({
  id,
  type: 'BLOCK',
  layout: { type: 'FLOW', ...layout },
  children,
  ...fields,
});

function recipeCard(recipe: Recipe, language: Language): Model {
  const name = recipe.name[language];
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
  const addButton = {
    type: 'FILLED_BUTTON',
    markdown: `#(WHITE)${texts.add[language]}#(WHITE)`,
    accessibilityLabel: `${texts.add[language]}: ${name}`,
    textType: 'SUBTITLE2',
    fillColor: 'GREEN1',
    borderRadius: 8,
    height: 36,
    onPress: addRecipeAction(recipe),
  };
  return box(
    column(
      [
        {
          type: 'TOUCHABLE',
          onPress: open(`page/recipe-ingredients?id=${recipe.id}`),
          child: summary,
        },
        addButton,
      ],
      { alignment: 'FILL', spacing: 4, width: '100%' },
    ),
    { backgroundColor: 'GREY1', borderRadius: 12, height: 120, padding: sides(10), width: '100%' },
  );
}

/** The basket gives it a height of 200. */
function footerPage(request: ApiRequest) {
  const { language } = request;
  const { subtotal, minimumOrderValue } = priceCart(request);
  const missing = minimumOrderValue - subtotal;
  const euros = new Intl.NumberFormat(language, { style: 'currency', currency: 'EUR' });
  const heading = column(
    [
      text(texts.recipes[language], 'SUBTITLE1'),
      ...(missing > 0
        ? [text(grey(texts.missing[language].replace('%s', euros.format(missing / 100))), 'BODY2')]
        : []),
    ],
    { distribution: 'CENTER', height: 68, padding: sides(16, 0), width: '100%' },
  );
  const cards = recipes.map((recipe) =>
    leaf(`recipe-${recipe.id}`, recipeCard(recipe, language), { size: { mainAxis: 216 } }),
  );
  return {
    id: 'basket-footer-section-root',
    body: flow('footer', { overflow: 'HIDDEN' }, [
      leaf('heading', heading, { size: { mainAxis: 68 } }),
      flow('recipes', { axis: 'HORIZONTAL', padding: sides(16, 0), spacing: 8 }, cards, {
        size: { mainAxis: 120 },
      }),
    ]),
  };
}

function productsPage(id: string, title: string, productIds: string[], language: Language) {
  const tiles = productIds.flatMap((productId) => {
    const product = findProduct(productId);
    if (!product) return [];
    return leaf(`tile-${productId}`, productTile(product, language), {
      content: {
        type: 'SELLING_UNIT_TILE',
        sellingUnit: { id: productId, name: product.name[language], displayPrice: product.price },
        sellingUnitImageConfiguration: { id: productId },
      },
      size: {
        crossAxis: '(CONTAINER_WIDTH - 40) / 2',
        mainAxis: '(CONTAINER_WIDTH - 40) / 2 + 98',
      },
      viewComponentType: 'product-tile',
    });
  });
  return {
    id,
    header: { type: 'STATIC', title },
    body: flow('products', { padding: sides(16), spacing: 8 }, tiles),
  };
}

const query = v.looseObject({ id: nonBlank });

export const pageRoutes = [
  route('GET api/pages/basket-footer-section-root', {}, footerPage),
  route('GET api/pages/recipe-ingredients', { query }, ({ query: { id }, language }) => {
    const recipe = findRecipe(id);
    if (!recipe) throw commonErrors.NOT_FOUND('No such recipe');
    return productsPage('recipe-ingredients', recipe.name[language], recipe.productIds, language);
  }),
  route('GET api/pages/offer-products', { query }, ({ query: { id }, language }) => {
    const bundle = bundles.find((each) => each.id === id);
    const label = bundle?.label ?? (findProduct(id) && promotions[id]?.label);
    if (!label) throw commonErrors.NOT_FOUND('No such offer');
    return productsPage('offer-products', label[language], bundle?.productIds ?? [id], language);
  }),
];
