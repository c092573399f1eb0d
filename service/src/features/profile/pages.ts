import { type ApiRequest, route } from '../../http';
import type { Localized } from '../../language';
import { column, grey, type Model, sides, text } from '../../markup';
import { block, fullScreenPage, leaf } from '../../pages';

type Paragraph = [heading: Localized, body: Localized];

const same = (value: string): Localized => ({ de: value, en: value, fr: value, nl: value });

const faq: Paragraph[] = [
  [
    {
      de: 'Gibt es einen Mindestbestellwert?',
      en: 'Is there a minimum order?',
      fr: 'Y a-t-il un minimum de commande ?',
      nl: 'Is er een minimumbedrag?',
    },
    { de: 'Ja, 35 €.', en: 'Yes, €35.', fr: 'Oui, 35 €.', nl: 'Ja, € 35.' },
  ],
  [
    {
      de: 'Kann ich noch etwas hinzufügen?',
      en: 'Can I add to my order?',
      fr: 'Puis-je compléter ma commande ?',
      nl: 'Kan ik nog iets toevoegen?',
    },
    {
      de: 'Ja, bis zum Abend vor der Lieferung.',
      en: 'Yes, until the evening before your delivery.',
      fr: 'Oui, jusqu’à la veille de la livraison.',
      nl: 'Ja, tot de avond voor je bezorging.',
    },
  ],
];

const contact: Paragraph[] = [
  [{ de: 'E-Mail', en: 'Email', fr: 'E-mail', nl: 'E-mail' }, same('help@example.com')],
  [{ de: 'Telefon', en: 'Phone', fr: 'Téléphone', nl: 'Telefoon' }, same('+31 20 123 45 67')],
];

const loyalty: Paragraph[] = [
  [
    { de: 'So geht’s', en: 'How it works', fr: 'Le principe', nl: 'Zo werkt het' },
    {
      de: 'Für jede Lieferung gibt es einen Stempel, für zehn Stempel ein Geschenk.',
      en: 'Every delivery earns a stamp, and ten stamps earn a gift.',
      fr: 'Un tampon par livraison, un cadeau tous les dix tampons.',
      nl: 'Elke bezorging levert een zegel op, tien zegels een cadeau.',
    },
  ],
];

const textPage = (id: string, title: Localized, paragraphs: Paragraph[]) =>
  route(`GET api/pages/${id}`, {}, ({ language }: ApiRequest) => {
    const toModel = ([heading, body]: Paragraph): Model =>
      column([text(heading[language], 'SUBTITLE1'), text(grey(body[language]), 'BODY1')], {
        spacing: 4,
      });
    const leaves = paragraphs.map((paragraph, index) => leaf(`${id}-${index}`, toModel(paragraph)));
    const body = block('body', leaves, { padding: sides(16), spacing: 24 });
    return fullScreenPage(id, body, { title: title[language] });
  });

/** The pages that the profile menu opens. */
export const menuPages = [
  textPage(
    'self-service-customer-service-root',
    { de: 'Häufige Fragen', en: 'Questions', fr: 'Questions', nl: 'Vragen' },
    faq,
  ),
  textPage('self-service-contact-page-root', { ...same('Contact'), de: 'Kontakt' }, contact),
  textPage(
    'loyalty-page-root-2024-09',
    { de: 'Sammelaktion', en: 'Stamps', fr: 'Fidélité', nl: 'Spaaractie' },
    loyalty,
  ),
];
