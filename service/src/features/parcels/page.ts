/*
 * Builds the parcels page as markup in one language, from the list it is given and without any
 * state of its own. The page has an introduction, a button that opens the scanner and one row per
 * parcel, in the order of the list. With an empty list only the first two remain.
 */
import type { Language } from '../../language';
import { column, grey, icon, open, row, sides, text } from '../../markup';
import { block, fullScreenPage, leaf } from '../../pages';

/**
 * The barcode doubles as the key of a row, so it has to be unique within a list; registerParcel
 * sees to that.
 */
export interface Parcel {
  barcode: string;
  isPickedUp: boolean;
}

const texts = {
  title: { de: 'Pakete', en: 'Parcels', fr: 'Colis', nl: 'Pakketjes' },
  intro: {
    de: 'Melde deine Retoure an. Wir nehmen sie bei der nächsten Lieferung mit.',
    en: 'Register your return. We take it with us at your next delivery.',
    fr: 'Enregistrez votre retour. Nous l’emportons à la prochaine livraison.',
    nl: 'Meld je retour aan. We nemen het mee bij je volgende bezorging.',
  },
  register: {
    de: 'Paket anmelden',
    en: 'Register a parcel',
    fr: 'Enregistrer un colis',
    nl: 'Pakketje aanmelden',
  },
  registered: { de: 'Angemeldet', en: 'Registered', fr: 'Enregistré', nl: 'Aangemeld' },
  pickedUp: { de: 'Abgeholt', en: 'Picked up', fr: 'Récupéré', nl: 'Opgehaald' },
};

/**
 * The one flag picks both the icon and the label, so these can't contradict each other.
 */
const parcelRow = ({ barcode, isPickedUp }: Parcel, language: Language) =>
  leaf(
    `parcel-${barcode}`,
    row(
      [
        icon(isPickedUp ? 'parcelStatusPickedUp' : 'parcelStatusRegistered', 48),
        column([
          text(barcode, 'SUBTITLE1'),
          text(grey((isPickedUp ? texts.pickedUp : texts.registered)[language]), 'BODY2'),
        ]),
      ],
      { spacing: 12 },
    ),
  );

/**
 * Does not sort: the newest parcel is on top because registerParcel puts it at the front of the
 * list.
 */
export const parcelsPage = (parcels: Parcel[], language: Language) =>
  fullScreenPage(
    'parcels-overview-page-root',
    block(
      'body',
      [
        leaf('intro', text(texts.intro[language], 'BODY1')),
        leaf('register', {
          type: 'FILLED_BUTTON',
          markdown: `#(WHITE)${texts.register[language]}#(WHITE)`,
          textType: 'SUBTITLE1',
          onPress: open('parcels/scan?handlerId=post'),
        }),
        ...parcels.map((parcel) => parcelRow(parcel, language)),
      ],
      { padding: sides(16), spacing: 16 },
    ),
    { title: texts.title[language] },
  );
