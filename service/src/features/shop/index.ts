/*
 * Connects the shop's pages to their routes. A handler gets a validated query, looks up the entry
 * it names, and passes it with the language of the request to a page builder. An entry that does
 * not exist ends in a 404 through `found`. The page of all products differs: it is kept as
 * serialised bytes, so a repeated request skips both building and serialising.
 */
import * as v from 'valibot';
import { type ApiRequest, commonErrors, type Feature, nonBlank, route } from '../../http';
import { cartResponse } from '../cart';
import { findProduct, products } from '../products';
import { allProductsPage, moreProducts } from './allProductsPage';
import { categories } from './categories';
import { homePage, recommendations } from './homePage';
import { shopImages } from './images';
import { categoryPage, offersPage } from './listPages';
import { brokenPage, mistakesPage } from './mistakePages';
import { alternativesSheet, productPage } from './productPages';
import { offerProductsPage, recipeIngredientsPage } from './productSets';
import { meals, recipeSheet } from './recipes';

const open = { access: 'public' } as const;
const byId = { ...open, query: v.object({ id: nonBlank }) };

/**
 * A query holds strings, hence the conversion. '60' becomes 60, while 'abc' becomes NaN and fails
 * the integer check. The maximum bounds the page that one request can have built.
 */
const TileCount = v.pipe(
  v.string(),
  v.transform(Number),
  v.integer(),
  v.minValue(0),
  v.maxValue(5000),
);
const AllProductsQuery = v.object({
  count: v.optional(TileCount),
  whole: v.optional(v.literal('true')),
});
/**
 * A start at or beyond the count passes too, and gives a block without tiles.
 */
const MoreProductsQuery = v.object({ count: TileCount, start: TileCount });

/**
 * Also serves page builders that return undefined for an unknown id.
 */
function found<Entry>(entry: Entry | undefined): Entry {
  if (!entry) throw commonErrors.NOT_FOUND('No such page');
  return entry;
}

/**
 * Reads the cart of the request, so its route takes only the query of `byId` and leaves out the
 * public access. A product that is not in the cart counts as one.
 */
function alternatives(request: ApiRequest<unknown, { id: string }>) {
  const product = found(findProduct(request.query.id));
  const quantity = cartResponse(request).sellingUnits[product.id]?.quantity ?? 1;
  return alternativesSheet(product, quantity, request.language);
}

const MAX_CACHED_PAGES = 8;
/**
 * The key holds all that decides the page: count, `whole` and language. Since the query sets the
 * first two, the number of keys needs the bound above.
 */
const cachedPages = new Map<string, Buffer>();

/** The catalog never changes, and 1,000 tiles take longer to serialise than the app to show them. */
function allProducts({
  language,
  query,
  reply,
}: ApiRequest<unknown, v.InferOutput<typeof AllProductsQuery>>) {
  const count = query.count ?? products.length;
  // The schema accepts only 'true', so being present is enough.
  const whole = query.whole !== undefined;
  const key = `${count} ${whole} ${language}`;
  const json =
    cachedPages.get(key) ?? Buffer.from(JSON.stringify(allProductsPage(count, whole, language)));
  if (cachedPages.size >= MAX_CACHED_PAGES) cachedPages.clear();
  cachedPages.set(key, json);
  // A buffer does not tell that it holds JSON, so the type is set by hand.
  reply.type('application/json; charset=utf-8');
  return json;
}

export const shopFeature: Feature = {
  images: shopImages,
  routes: [
    route('GET api/pages/home', open, ({ language }) => homePage(language)),
    route('GET api/pages/recommendations', open, ({ language }) => recommendations(language)),
    route('GET api/pages/offers', open, ({ language }) => offersPage(language)),
    route('GET api/pages/category', byId, ({ language, query }) =>
      categoryPage(found(categories.find(({ id }) => id === query.id)), language),
    ),
    route('GET api/pages/product', byId, ({ language, query }) =>
      productPage(found(findProduct(query.id)), language),
    ),
    route('GET api/pages/meal', byId, ({ language, query }) =>
      recipeSheet(found(meals.find(({ id }) => id === query.id)), language),
    ),
    route('GET api/pages/alternatives', { query: byId.query }, alternatives),
    route('GET api/pages/all-products', { ...open, query: AllProductsQuery }, allProducts),
    route(
      'GET api/pages/more-products',
      { ...open, query: MoreProductsQuery },
      ({ language, query }) => moreProducts(query.start, query.count, language),
    ),
    route('GET api/pages/offer-products', byId, ({ language, query }) =>
      found(offerProductsPage(query.id, language)),
    ),
    route('GET api/pages/recipe-ingredients', byId, ({ language, query }) =>
      found(recipeIngredientsPage(query.id, language)),
    ),
    route('GET api/pages/mistakes', open, mistakesPage),
    route('GET api/pages/broken', open, brokenPage),
  ],
};
