import type { Localized } from '../../language';

export interface Promotion {
  label: Localized;
  colour: string;
  /** The price before the promotion, in cents. */
  oldPrice?: number;
  /** Of this many units, one is free. */
  oneFreeIn?: number;
}

const untranslated = (label: string): Localized => ({ de: label, en: label, fr: label, nl: label });
const thirdFree: Localized = {
  de: '2 + 1 gratis',
  en: '2 + 1 free',
  fr: '2 + 1 offert',
  nl: '2 + 1 gratis',
};
const organic: Localized = { de: 'Bio', en: 'Organic', fr: 'Bio', nl: 'Biologisch' };
const fresh: Localized = { de: 'Neu', en: 'New', fr: 'Nouveau', nl: 'Nieuw' };

/** By product id. */
export const promotions: Record<string, Promotion> = {
  strawberries: { label: untranslated('−25 %'), colour: 'RED1', oldPrice: 465 },
  avocado: { label: thirdFree, colour: 'ORANGE1', oneFreeIn: 3 },
  'oat-drink': { label: organic, colour: 'GREEN1' },
  cheese: { label: untranslated('−20 %'), colour: 'RED1', oldPrice: 689 },
  croissants: { label: fresh, colour: 'BLUE1' },
  chocolate: { label: thirdFree, colour: 'ORANGE1', oneFreeIn: 3 },
  tea: { label: organic, colour: 'GREEN1' },
};

/** Products that cost less together. They share one order line. */
export interface Bundle {
  id: string;
  name: Localized;
  label: Localized;
  productIds: string[];
  /** In cents, per complete set. */
  discount: number;
}

const oneEuroOff: Localized = {
  de: '1 € Rabatt',
  en: '€1 off',
  fr: '1 € de remise',
  nl: '€ 1 korting',
};

export const bundles: readonly Bundle[] = [
  {
    id: 'pasta-night',
    name: { de: 'Pasta-Abend', en: 'Pasta night', fr: 'Soirée pâtes', nl: 'Pasta-avond' },
    label: oneEuroOff,
    productIds: ['pasta', 'tomato-sauce', 'mozzarella'],
    discount: 100,
  },
  {
    id: 'dessert',
    name: { de: 'Nachtisch', en: 'Dessert', fr: 'Dessert', nl: 'Toetje' },
    label: oneEuroOff,
    productIds: ['blueberries', 'ice-cream'],
    discount: 100,
  },
];
