import { Locale, LocaleManager } from 'lumtor-store-core';

export interface GalleryImage {
  /** The image service's id. */
  imageId: string;
}

/** The translation tables have no key for these words. */
const words: Record<Locale, { image: string; of: string }> = {
  [Locale.de_DE]: { image: 'Bild', of: 'von' },
  [Locale.en_US]: { image: 'Picture', of: 'of' },
  [Locale.fr_FR]: { image: 'Image', of: 'sur' },
  [Locale.nl_NL]: { image: 'Afbeelding', of: 'van' },
};

/** An image's accessibility texts, such as "Bild" and "2 von 4". */
export const imagePosition = (index: number, count: number) => {
  const { image, of } = words[LocaleManager.getInstance().getLocale()];
  return { name: image, position: `${index + 1} ${of} ${count}` };
};
