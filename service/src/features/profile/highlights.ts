import type { Language, Localized } from '../../language';
import { box, document, sides, text } from '../../markup';

const highlights: { featureName: string; id: string; color: string; label: Localized }[] = [
  {
    featureName: 'MGM',
    id: 'invite-reward',
    color: 'RED1',
    label: { de: '10 € für dich', en: '€10 for you', fr: '10 € pour vous', nl: '€ 10 voor jou' },
  },
  {
    featureName: 'PARCEL_SERVICE',
    id: 'parcels-launch',
    color: 'GREEN1',
    label: { de: 'Neu', en: 'New', fr: 'Nouveau', nl: 'Nieuw' },
  },
];

/** The app remembers which ones the customer has opened. */
export const menuHighlights = (language: Language) =>
  highlights.map(({ color, featureName, id, label }) => ({
    featureName,
    targetedContentId: id,
    zml: document(
      box(text(`#(WHITE)**${label[language]}**#(WHITE)`, 'CAPTION1'), {
        backgroundColor: color,
        borderRadius: 12,
        padding: sides(10, 4),
      }),
    ),
  }));
