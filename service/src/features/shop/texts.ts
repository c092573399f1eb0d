/*
 * Holds the shop's wording in four languages and the helper that builds each entry. Page builders
 * pick a text by key and then by language, as in `texts.add[language]`. A further language would
 * need a new parameter in the helper and a new string in each call, including the calls for the
 * recipes.
 */
import type { Localized } from '../../language';

/**
 * The arguments go English, Dutch, German, French, while the object lists its keys alphabetically.
 * All four are strings, so the compiler cannot notice two in the wrong order: the second argument
 * of `add`, 'Toevoegen', is what a Dutch customer reads.
 */
export const localized = (en: string, nl: string, de: string, fr: string): Localized => ({
  de,
  en,
  fr,
  nl,
});

/**
 * Some entries are fragments that the page builders complete: `deposit` and `oldPrice` stand
 * before a price, `insteadOf` before a product name, `ingredients` after a number. Button texts go
 * between colour markers such as `#(WHITE)`, so they should not contain such markers themselves.
 * `satisfies` checks each entry yet keeps the exact keys, so a misspelt key fails to compile.
 */
export const texts = {
  home: localized('Fresh for you', 'Vers voor jou', 'Frisch für dich', 'Frais pour vous'),
  offers: localized(
    'This week’s offers',
    'Acties van de week',
    'Angebote der Woche',
    'Promos de la semaine',
  ),
  moreOffers: localized('More offers', 'Meer acties', 'Weitere Angebote', 'Autres promos'),
  seeAll: localized('See all', 'Alles', 'Alle', 'Tout voir'),
  inspiration: localized('What’s cooking?', 'Wat eten we?', 'Was kochen wir?', 'On mange quoi ?'),
  categories: localized('All aisles', 'Alle categorieën', 'Alle Kategorien', 'Tous les rayons'),
  recommended: localized(
    'Picked for you',
    'Voor jou gekozen',
    'Für dich ausgesucht',
    'Choisis pour vous',
  ),
  recommendedFailed: localized(
    'We couldn’t load your suggestions.',
    'We konden je suggesties niet laden.',
    'Deine Vorschläge konnten nicht geladen werden.',
    'Impossible de charger vos suggestions.',
  ),
  moreFailed: localized(
    'We couldn’t load more products.',
    'We konden niet meer producten laden.',
    'Weitere Produkte konnten nicht geladen werden.',
    'Impossible de charger plus de produits.',
  ),
  loading: localized('Loading', 'Laden', 'Wird geladen', 'Chargement'),
  reload: localized('Reload', 'Opnieuw laden', 'Neu laden', 'Recharger'),
  everything: localized(
    'The whole range',
    'Het hele assortiment',
    'Das ganze Sortiment',
    'Tout l’assortiment',
  ),
  filterAll: localized('All', 'Alles', 'Alle', 'Tout'),
  filterOffers: localized('Offers', 'Acties', 'Angebote', 'Promos'),
  filterCheap: localized('Under €2', 'Onder € 2', 'Unter 2 €', 'Moins de 2 €'),
  selected: localized('selected', 'geselecteerd', 'ausgewählt', 'sélectionné'),
  noMatches: localized(
    'Nothing here matches this filter.',
    'Hier past niets bij dit filter.',
    'Hier passt nichts zu diesem Filter.',
    'Aucun produit ne correspond à ce filtre.',
  ),
  add: localized('Add', 'Toevoegen', 'Hinzufügen', 'Ajouter'),
  deposit: localized('Deposit', 'Statiegeld', 'Pfand', 'Consigne'),
  storage: localized('How to keep it', 'Zo bewaar je het', 'So lagerst du es', 'Conservation'),
  related: localized(
    'From the same aisle',
    'Uit dezelfde categorie',
    'Aus derselben Kategorie',
    'Dans le même rayon',
  ),
  backToShop: localized(
    'Back to the shop',
    'Terug naar de winkel',
    'Zurück zum Shop',
    'Retour au magasin',
  ),
  alternatives: localized(
    'Choose an alternative',
    'Kies een alternatief',
    'Wähle eine Alternative',
    'Choisissez une alternative',
  ),
  oldPrice: localized('Was', 'Was', 'Statt', 'Au lieu de'),
  insteadOf: localized('Instead of:', 'In plaats van:', 'Anstelle von:', 'À la place de :'),
  choose: localized('Choose', 'Kies', 'Wählen', 'Choisir'),
  ingredients: localized('ingredients', 'ingrediënten', 'Zutaten', 'ingrédients'),
  addIngredients: localized(
    'Add all to basket',
    'Alles in mandje',
    'Alles in den Warenkorb',
    'Tout ajouter au panier',
  ),
} satisfies Record<string, Localized>;
