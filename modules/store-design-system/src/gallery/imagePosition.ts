import { Locale, LocaleManager } from 'lumtor-store-core';

/** Short of a text for it in the tables. */
const words: Record<Locale, { image: string; of: string }> = {
  [Locale.de_DE]: { image: 'Bild', of: 'von' },
  [Locale.en_US]: { image: 'Picture', of: 'of' },
  [Locale.fr_FR]: { image: 'Image', of: 'sur' },
  [Locale.nl_NL]: { image: 'Afbeelding', of: 'van' },
};

/** What a screen reader says of one of the pictures, such as "Bild" and "2 von 4". */
export const imagePosition = (index: number, count: number) => {
  const { image, of } = words[LocaleManager.getInstance().getLocale()];
  return { name: image, position: `${index + 1} ${of} ${count}` };
};
