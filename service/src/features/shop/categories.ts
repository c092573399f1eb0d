/*
 * Builds the shop's tree of categories, sections and products once, when the module loads.
 * Sections name their products by id, and these ids are resolved against the catalog straight
 * away, so the tree holds product objects. The last statement then walks the finished tree and
 * adds each product without a place to the treats, which is why it must come after everything
 * else. The two lookups at the end read the same tree, one from category to products and one from
 * product to category.
 */
import type { Localized } from '../../language';
import { findProduct, type Product, products } from '../products';
import { localized } from './texts';

/**
 * A heading with its tiles. The id becomes part of the node ids on a list page (`heading-berries`,
 * `section-berries`), so it must be unique within its category.
 */
export interface Section {
  id: string;
  name: Localized;
  /**
   * These must be the catalog's own objects and not copies, since `categoryOf` finds a product by
   * reference. The order is the order of the tiles.
   */
  products: Product[];
}

/**
 * The id serves as the query of the category page and as the key of its header image,
 * `header-<id>`. An id of `home` or `offers` would replace the image that already has that key.
 */
export interface Category {
  id: string;
  name: Localized;
  /**
   * Fills the card on the home page and the background of the header drawing, so both change
   * together.
   */
  colour: string;
  /** The product images of its card and its header. */
  imageIds: string[];
  storage: Localized;
  sections: Section[];
}

/**
 * Keeps the order and any duplicates of the ids, and drops an id that the catalog lacks: two known
 * ids and an unknown one give two products, without an error. An empty list gives an empty list.
 */
export const findProducts = (ids: string[]): Product[] =>
  ids.flatMap((id) => findProduct(id) ?? []);

/**
 * Exactly one space separates the ids, so 'oranges lemons' gives two products. A misspelt id
 * disappears silently, and the product it was meant for turns up among the treats if no other
 * section has it.
 */
const section = (id: string, name: Localized, productIds: string): Section => ({
  id,
  name,
  products: findProducts(productIds.split(' ')),
});

/**
 * Shared by breakfast and drinks, so a change here alters both. The texts go in the order English,
 * Dutch, German, French.
 */
const cupboard = localized(
  'Keep in a cool, dry place, and close well after opening.',
  'Koel en droog bewaren, en na openen goed sluiten.',
  'Kühl und trocken lagern und nach dem Öffnen gut verschließen.',
  'À conserver au frais et au sec, bien refermer après ouverture.',
);

/**
 * Has a name of its own because the last statement of the module adds products to it. The pantry
 * holds this same object, so the added products show up there too. A copy in the pantry would miss
 * them.
 */
const treats = section(
  'treats',
  localized('Treats and more', 'Lekkers en meer', 'Süßes und mehr', 'Douceurs et plus'),
  'chocolate ice-cream',
);

/**
 * The order here is the order of the cards on the home page. In `imageIds` the order matters too:
 * the first image is the one on the card and the large one in the middle of the header, the second
 * stands left of it and the third right. For fruit, that puts strawberries between bananas and
 * oranges.
 */
export const categories: Category[] = [
  {
    id: 'fruit',
    name: localized('Fruit', 'Fruit', 'Obst', 'Fruits'),
    colour: '#fde8dc',
    imageIds: ['strawberries', 'bananas', 'oranges'],
    storage: localized(
      'Berries and grapes like the fridge. Other fruit ripens best in the fruit bowl.',
      'Bessen en druiven horen in de koelkast. Ander fruit rijpt het best op de fruitschaal.',
      'Beeren und Trauben gehören in den Kühlschrank. Anderes Obst reift am besten in der Obstschale.',
      'Les baies et le raisin vont au réfrigérateur. Les autres fruits mûrissent mieux dans la corbeille.',
    ),
    sections: [
      section(
        'everyday',
        localized('Everyday fruit', 'Handfruit', 'Obst für jeden Tag', 'Fruits du quotidien'),
        'apples bananas avocado grapes',
      ),
      section(
        'berries',
        localized('Berries', 'Zacht fruit', 'Beeren', 'Fruits rouges'),
        'strawberries blueberries cherries',
      ),
      section(
        'citrus',
        localized('Citrus', 'Citrusfruit', 'Zitrusfrüchte', 'Agrumes'),
        'oranges lemons',
      ),
    ],
  },
  {
    id: 'vegetables',
    name: localized('Vegetables', 'Groente', 'Gemüse', 'Légumes'),
    colour: '#e6f1d8',
    imageIds: ['broccoli', 'carrots', 'tomatoes'],
    storage: localized(
      'Most vegetables stay crisp in the fridge. Keep tomatoes, onions and potatoes out of it.',
      'De meeste groente blijft knapperig in de koelkast. Bewaar tomaten, uien en aardappelen erbuiten.',
      'Das meiste Gemüse bleibt im Kühlschrank knackig. Tomaten, Zwiebeln und Kartoffeln bleiben draußen.',
      'La plupart des légumes restent croquants au frais, sauf les tomates, les oignons et les pommes de terre.',
    ),
    sections: [
      section(
        'salad',
        localized('For salads', 'Voor de salade', 'Für den Salat', 'Pour la salade'),
        'tomatoes cucumber pepper carrots',
      ),
      section(
        'cooking',
        localized('For cooking', 'Om te koken', 'Zum Kochen', 'À cuisiner'),
        'broccoli asparagus mushrooms onions potatoes',
      ),
    ],
  },
  {
    id: 'dairy',
    name: localized('Dairy and eggs', 'Zuivel en eieren', 'Milch und Eier', 'Crèmerie'),
    colour: '#e1eefa',
    imageIds: ['milk', 'cheese', 'eggs'],
    storage: localized(
      'Keep refrigerated, below 7 °C.',
      'Gekoeld bewaren, onder 7 °C.',
      'Gekühlt lagern, unter 7 °C.',
      'À conserver au réfrigérateur, sous 7 °C.',
    ),
    sections: [
      section(
        'milk',
        localized('Milk and yoghurt', 'Melk en yoghurt', 'Milch und Joghurt', 'Lait et yaourts'),
        'milk oat-drink yoghurt',
      ),
      section(
        'cheese',
        localized(
          'Cheese, butter and eggs',
          'Kaas, boter en eieren',
          'Käse, Butter und Eier',
          'Fromage, beurre et œufs',
        ),
        'cheese mozzarella butter eggs',
      ),
    ],
  },
  {
    id: 'breakfast',
    name: localized(
      'Bread and breakfast',
      'Brood en ontbijt',
      'Brot und Frühstück',
      'Pain et petit-déjeuner',
    ),
    colour: '#fbf0d3',
    imageIds: ['croissants', 'jam', 'bread'],
    storage: cupboard,
    sections: [
      section(
        'bakery',
        localized('From the bakery', 'Van de bakker', 'Aus der Backstube', 'Boulangerie'),
        'bread baguette croissants',
      ),
      section(
        'spreads',
        localized(
          'Spreads and cereals',
          'Beleg en granen',
          'Aufstrich und Müsli',
          'À tartiner et céréales',
        ),
        'peanut-butter jam honey muesli',
      ),
    ],
  },
  {
    id: 'pantry',
    name: localized('Pantry', 'Voorraadkast', 'Vorrat', 'Épicerie'),
    colour: '#f3e6ef',
    imageIds: ['pasta', 'olive-oil', 'chocolate'],
    storage: localized(
      'See the pack for how to keep it, and for how long.',
      'Op de verpakking staat hoe en hoelang je het bewaart.',
      'Wie und wie lange es sich hält, steht auf der Packung.',
      'Le mode et la durée de conservation figurent sur l’emballage.',
    ),
    sections: [
      section(
        'basics',
        localized(
          'Pasta, rice and sauce',
          'Pasta, rijst en saus',
          'Nudeln, Reis und Sauce',
          'Pâtes, riz et sauces',
        ),
        'pasta rice tomato-sauce olive-oil',
      ),
      treats,
    ],
  },
  {
    id: 'drinks',
    name: localized('Drinks', 'Drinken', 'Getränke', 'Boissons'),
    colour: '#dff2ee',
    imageIds: ['orange-juice', 'coffee', 'water'],
    storage: cupboard,
    sections: [
      section(
        'cold',
        localized('Water and juice', 'Water en sap', 'Wasser und Saft', 'Eaux et jus'),
        'water orange-juice lemonade',
      ),
      section(
        'hot',
        localized('Coffee and tea', 'Koffie en thee', 'Kaffee und Tee', 'Café et thé'),
        'coffee tea',
      ),
      section('wine', localized('Wine', 'Wijn', 'Wein', 'Vins'), 'wine'),
    ],
  },
];

/**
 * Flattens the sections in their order, anew on each call, so it includes products that were added
 * to the treats later. A product in two sections would appear twice.
 */
export const productsOf = ({ sections }: Category): Product[] =>
  sections.flatMap((entry) => entry.products);

/**
 * Returns the first category that holds this very object. While the module loads, undefined marks
 * the products that still need a place. Afterwards each catalog product has a category, and only
 * an object from elsewhere gives undefined.
 */
export const categoryOf = (product: Product): Category | undefined =>
  categories.find((category) => productsOf(category).includes(product));

// A product that is added to the catalog can be bought before it has a section.
treats.products.push(...products.filter((product) => !categoryOf(product)));
