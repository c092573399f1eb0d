/*
 * Holds the shop's fixed product list and looks products up by id. The product helper expands each
 * compact row into a full entry, turning its unit into localized text and filling in a zero
 * deposit. The finished list is then indexed once, when the module loads, and findProduct reads
 * from that index. An entry therefore has to be in the array at load time to be found, and the
 * array and the index share the same objects.
 */
import type { Localized } from '../../language';

export interface Product {
  /**
   * Has to be unique, since it is the key of the lookup map. Replacement lists and the image
   * tables refer to products by this text, so renaming an id means changing it there too.
   */
  id: string;
  name: Localized;
  /**
   * Display text for what one price buys, either a count such as "6 pieces" or a measure such as
   * "500 g". It is not meant for arithmetic, because the number is already merged into the text.
   */
  unit: Localized;
  /** In cents, like all prices. */
  price: number;
  /**
   * Also in cents, and 0 for products without one; the water has a price of 79 and a deposit of
   * 25.
   */
  deposit: number;
  /** The checkout asks for the customer's age. */
  hasAlcohol?: boolean;
  /**
   * Its presence marks the product as unavailable. The replacements are ids of other products, and
   * the list may be empty, as it is for the cherries. They are plain strings, so the compiler does
   * not notice a misspelt id.
   */
  unavailable?: { reason: string; replacements: string[] };
}

/**
 * Used for units that read the same in all four languages, such as "500 g" or "750 ml". A unit
 * that needs translating does not fit here.
 */
const measured = (unit: string): Localized => ({ de: unit, en: unit, fr: unit, nl: unit });

/**
 * German uses the same word for one and for many, so only the other three languages branch on the
 * count. A count of 1 gives "1 Stück" and "1 piece", and 6 gives "6 Stück" and "6 pieces".
 */
const pieces = (count: number): Localized => ({
  de: `${count} Stück`,
  en: count === 1 ? '1 piece' : `${count} pieces`,
  fr: count === 1 ? '1 pièce' : `${count} pièces`,
  nl: count === 1 ? '1 stuk' : `${count} stuks`,
});

/**
 * The names are given in the order English, Dutch, German, French, which differs from the key
 * order in Localized. All four are strings, so a swapped pair compiles and simply shows the wrong
 * language.
 */
function product(
  id: string,
  [en, nl, de, fr]: [string, string, string, string],
  unit: string | number,
  price: number,
  more: Partial<Pick<Product, 'deposit' | 'hasAlcohol' | 'unavailable'>> = {},
): Product {
  // A numeric unit is a count and a string is a measure: 6 becomes "6 pieces", while "2 kg" stays
  // as it is. The extra fields are spread last so that a given deposit replaces the default 0;
  // spreading them earlier would reset the water's 25 to 0.
  return {
    id,
    name: { de, en, fr, nl },
    unit: typeof unit === 'number' ? pieces(unit) : measured(unit),
    price,
    deposit: 0,
    ...more,
  };
}

/** A product's image id is its own id. */
export const products: readonly Product[] = [
  product(
    'apples',
    ['Crisp apples', 'Knapperige appels', 'Knackige Äpfel', 'Pommes croquantes'],
    6,
    249,
  ),
  product('bananas', ['Bananas', 'Bananen', 'Bananen', 'Bananes'], 5, 159),
  product(
    'oranges',
    ['Juicing oranges', 'Perssinaasappels', 'Saftorangen', 'Oranges à jus'],
    '2 kg',
    379,
  ),
  product('lemons', ['Lemons', 'Citroenen', 'Zitronen', 'Citrons'], 4, 139),
  product('strawberries', ['Strawberries', 'Aardbeien', 'Erdbeeren', 'Fraises'], '400 g', 349),
  product(
    'blueberries',
    ['Blueberries', 'Blauwe bessen', 'Heidelbeeren', 'Myrtilles'],
    '125 g',
    229,
  ),
  product('grapes', ['Red grapes', 'Rode druiven', 'Rote Trauben', 'Raisins rouges'], '500 g', 289),
  product('avocado', ['Ripe avocado', 'Rijpe avocado', 'Reife Avocado', 'Avocat mûr'], 1, 119),
  product(
    'tomatoes',
    ['Vine tomatoes', 'Trostomaten', 'Rispentomaten', 'Tomates en grappe'],
    '500 g',
    199,
  ),
  product('cucumber', ['Cucumber', 'Komkommer', 'Gurke', 'Concombre'], 1, 89),
  product(
    'carrots',
    ['Carrots with leaves', 'Bospeen', 'Bundmöhren', 'Carottes fanes'],
    '500 g',
    149,
  ),
  product('pepper', ['Red pepper', 'Rode paprika', 'Rote Paprika', 'Poivron rouge'], 1, 99),
  product('broccoli', ['Broccoli', 'Broccoli', 'Brokkoli', 'Brocoli'], '400 g', 159),
  product(
    'onions',
    ['Yellow onions', 'Gele uien', 'Gelbe Zwiebeln', 'Oignons jaunes'],
    '1 kg',
    119,
  ),
  product(
    'potatoes',
    [
      'Waxy potatoes',
      'Vastkokende aardappelen',
      'Festkochende Kartoffeln',
      'Pommes de terre fermes',
    ],
    '2 kg',
    299,
  ),
  product(
    'mushrooms',
    ['Chestnut mushrooms', 'Kastanjechampignons', 'Braune Champignons', 'Champignons bruns'],
    '250 g',
    169,
  ),
  product(
    'milk',
    ['Semi-skimmed milk', 'Halfvolle melk', 'Fettarme Milch', 'Lait demi-écrémé'],
    '1 l',
    119,
  ),
  product('oat-drink', ['Oat drink', 'Haverdrank', 'Haferdrink', "Boisson à l'avoine"], '1 l', 189),
  product(
    'yoghurt',
    [
      'Greek style yoghurt',
      'Yoghurt Griekse stijl',
      'Joghurt nach griechischer Art',
      'Yaourt à la grecque',
    ],
    '500 g',
    179,
  ),
  product(
    'butter',
    ['Salted butter', 'Gezouten boter', 'Gesalzene Butter', 'Beurre demi-sel'],
    '250 g',
    269,
  ),
  product(
    'eggs',
    ['Free-range eggs', 'Vrije-uitloopeieren', 'Freilandeier', 'Œufs de plein air'],
    10,
    329,
  ),
  product(
    'cheese',
    ['Mature cheese', 'Belegen kaas', 'Gereifter Käse', 'Fromage affiné'],
    '400 g',
    549,
  ),
  product('mozzarella', ['Mozzarella', 'Mozzarella', 'Mozzarella', 'Mozzarella'], '125 g', 109),
  product(
    'bread',
    ['Wholemeal bread', 'Volkorenbrood', 'Vollkornbrot', 'Pain complet'],
    '800 g',
    249,
  ),
  product(
    'croissants',
    ['Butter croissants', 'Roomboter croissants', 'Buttercroissants', 'Croissants au beurre'],
    4,
    279,
  ),
  product('baguette', ['Baguette', 'Stokbrood', 'Baguette', 'Baguette'], '250 g', 99),
  product('pasta', ['Penne', 'Penne', 'Penne', 'Penne'], '500 g', 129),
  product('rice', ['Basmati rice', 'Basmatirijst', 'Basmatireis', 'Riz basmati'], '1 kg', 289),
  product(
    'tomato-sauce',
    [
      'Tomato sauce with basil',
      'Tomatensaus met basilicum',
      'Tomatensauce mit Basilikum',
      'Sauce tomate au basilic',
    ],
    '400 g',
    199,
  ),
  product('olive-oil', ['Olive oil', 'Olijfolie', 'Olivenöl', "Huile d'olive"], '500 ml', 799),
  product(
    'peanut-butter',
    ['Peanut butter', 'Pindakaas', 'Erdnussbutter', 'Beurre de cacahuètes'],
    '350 g',
    289,
  ),
  product(
    'jam',
    ['Strawberry jam', 'Aardbeienjam', 'Erdbeermarmelade', 'Confiture de fraises'],
    '450 g',
    239,
  ),
  product(
    'honey',
    ['Flower honey', 'Bloemenhoning', 'Blütenhonig', 'Miel de fleurs'],
    '350 g',
    399,
  ),
  product(
    'muesli',
    ['Crunchy muesli', 'Krokante muesli', 'Knuspermüsli', 'Muesli croustillant'],
    '500 g',
    319,
  ),
  product(
    'chocolate',
    ['Dark chocolate', 'Pure chocolade', 'Zartbitterschokolade', 'Chocolat noir'],
    '100 g',
    179,
  ),
  product(
    'coffee',
    ['Coffee beans', 'Koffiebonen', 'Kaffeebohnen', 'Café en grains'],
    '500 g',
    749,
  ),
  product('tea', ['Mint tea', 'Muntthee', 'Pfefferminztee', 'Thé à la menthe'], 20, 169),
  product(
    'water',
    ['Sparkling water', 'Bruisend water', 'Sprudelwasser', 'Eau pétillante'],
    '1 l',
    79,
    { deposit: 25 },
  ),
  product(
    'orange-juice',
    ['Orange juice', 'Sinaasappelsap', 'Orangensaft', "Jus d'orange"],
    '1 l',
    259,
    { deposit: 15 },
  ),
  product(
    'lemonade',
    ['Elderflower lemonade', 'Vlierbloesemlimonade', 'Holunderlimonade', 'Limonade au sureau'],
    '750 ml',
    229,
    { deposit: 10 },
  ),
  product('wine', ['Red wine', 'Rode wijn', 'Rotwein', 'Vin rouge'], '750 ml', 649, {
    hasAlcohol: true,
  }),
  product(
    'asparagus',
    ['White asparagus', 'Witte asperges', 'Weißer Spargel', 'Asperges blanches'],
    '500 g',
    599,
    {
      unavailable: { reason: 'OUT_OF_SEASON', replacements: ['broccoli', 'carrots'] },
    },
  ),
  product(
    'ice-cream',
    ['Vanilla ice cream', 'Vanille-ijs', 'Vanilleeis', 'Glace à la vanille'],
    '500 ml',
    429,
    {
      unavailable: { reason: 'OUT_OF_STOCK', replacements: ['yoghurt'] },
    },
  ),
  product('cherries', ['Sweet cherries', 'Zoete kersen', 'Süßkirschen', 'Cerises'], '250 g', 379, {
    unavailable: { reason: 'TEMPORARILY_UNAVAILABLE', replacements: [] },
  }),
];

/**
 * If two entries had the same id, the later one would win here while both stayed in the array.
 */
const byId = new Map(products.map((entry) => [entry.id, entry]));

/**
 * Gives undefined for an unknown id, which the caller has to handle. The result is the shared
 * catalog entry and not a copy, so changing it would change the product for everyone.
 */
export function findProduct(id: string): Product | undefined {
  return byId.get(id);
}
