/*
 * Lists the consents a customer can be asked for, each with its wording in every shop language;
 * `Localized` makes a missing translation a type error, and asterisks mark the stressed words.
 */
import type { Localized } from './language';

interface Consent {
  id: string;
  topic: string;
  textId: string;
  content: Localized;
}

export const consents: readonly Consent[] = [
  {
    id: 'consent-commercial-emails',
    topic: 'MISC_COMMERCIAL_EMAILS',
    textId: 'commercial-emails-1',
    content: {
      de: 'Ja, schickt mir **Rezepte und Angebote** per E-Mail.',
      en: 'Yes, send me **recipes and offers** by e-mail.',
      fr: 'Oui, envoyez-moi des **recettes et des offres** par e-mail.',
      nl: 'Ja, stuur me **recepten en aanbiedingen** per e-mail.',
    },
  },
];
