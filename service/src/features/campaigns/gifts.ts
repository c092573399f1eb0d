/*
 * Holds the texts of the campaign gifts in four languages and builds the article that a client
 * receives for one of them. The ids come from the keys of the image table, so the two tables must
 * name the same gifts, and one id serves for both the article and its picture.
 */
import type { Language, Localized } from '../../language';
import type { giftImages } from './images';

/** A gift's image id is its own id. */
export type GiftId = keyof typeof giftImages;

/**
 * `Record` makes the compiler demand an entry for each image. The quantity may be left out, as for
 * the tote bag.
 */
const gifts: Record<GiftId, { name: Localized; unitQuantity?: Localized }> = {
  'gift-basil': {
    name: {
      de: 'Basilikum im Topf',
      en: 'Potted basil',
      fr: 'Basilic en pot',
      nl: 'Basilicum in pot',
    },
    unitQuantity: { de: '1 Pflanze', en: '1 plant', fr: '1 plante', nl: '1 plant' },
  },
  'gift-mug': {
    name: { de: 'Kaffeebecher', en: 'Coffee mug', fr: 'Tasse à café', nl: 'Koffiemok' },
    unitQuantity: { de: '300 ml', en: '300 ml', fr: '300 ml', nl: '300 ml' },
  },
  'gift-pralines': {
    name: {
      de: 'Belgische Pralinen in der Geschenkbox',
      en: 'Handmade Belgian pralines in a gift box',
      fr: 'Pralines belges artisanales en coffret',
      nl: 'Belgische bonbons in geschenkdoos',
    },
    unitQuantity: { de: '200 g', en: '200 g', fr: '200 g', nl: '200 g' },
  },
  'gift-tote-bag': {
    name: { de: 'Baumwolltasche', en: 'Cotton tote bag', fr: 'Sac en coton', nl: 'Katoenen tas' },
  },
  'gift-tulips': {
    name: { de: 'Bunte Tulpen', en: 'Mixed tulips', fr: 'Tulipes assorties', nl: 'Bonte tulpen' },
    unitQuantity: { de: '10 Stiele', en: '10 stems', fr: '10 tiges', nl: '10 stelen' },
  },
};

/**
 * Picks the texts for one language; without a quantity, `unitQuantity` is undefined.
 */
export const toGiftArticle = (id: GiftId, language: Language, selected: boolean) => ({
  id,
  imageId: id,
  name: gifts[id].name[language],
  unitQuantity: gifts[id].unitQuantity?.[language],
  selected,
});
