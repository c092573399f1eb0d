import type { Localized } from '../../language';

export interface Promotion {
  label: Localized;
  colour: string;
  /** The price before the promotion, in cents. */
  oldPrice?: number;
}

const untranslated = (label: string): Localized => ({ de: label, en: label, fr: label, nl: label });
const bundle: Localized = {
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
  avocado: { label: bundle, colour: 'ORANGE1' },
  'oat-drink': { label: organic, colour: 'GREEN1' },
  cheese: { label: untranslated('−20 %'), colour: 'RED1', oldPrice: 689 },
  croissants: { label: fresh, colour: 'BLUE1' },
  chocolate: { label: bundle, colour: 'ORANGE1' },
  tea: { label: organic, colour: 'GREEN1' },
};
