import * as v from 'valibot';
import { type ApiRequest, type Feature, invalidData, nonBlank, route } from '../../http';
import type { Localized } from '../../language';

interface Consent {
  id: string;
  topic: string;
  textId: string;
  content: Localized;
}

const consents: readonly Consent[] = [
  {
    id: 'consent-commercial-emails',
    topic: 'MISC_COMMERCIAL_EMAILS',
    textId: 'commercial-emails-1',
    content: {
      de: 'Ja, schickt mir Rezepte, Angebote und Grüße per E-Mail.',
      en: 'Yes, send me recipes and offers by e-mail.',
      fr: 'Oui, envoyez-moi des idées de recettes et des offres par e-mail.',
      nl: 'Ja, stuur me recepten, ideeën en aanbiedingen per e-mail.',
    },
  },
];

const Topics = v.union([nonBlank, v.array(nonBlank)]);

const Declarations = v.array(
  v.object({
    consent_request_locale: nonBlank,
    consent_request_text_id: nonBlank,
    agreement: v.boolean(),
  }),
);

function findConsents(topics: unknown) {
  const names = [topics].flat();
  return consents.filter(({ topic }) => names.includes(topic));
}

function toDecisions(declarations: v.InferOutput<typeof Declarations>) {
  return declarations.map(({ consent_request_text_id, agreement }) => {
    const consent = consents.find(({ textId }) => textId === consent_request_text_id);
    if (!consent) throw invalidData(['consent_request_text_id']);
    return { topic: consent.topic, agreement };
  });
}

function saveDecisions(
  request: ApiRequest<{ consent_declarations: v.InferOutput<typeof Declarations> }>,
) {
  const { customer, body } = request;
  for (const { topic, agreement } of toDecisions(body.consent_declarations)) {
    customer.consentDecisions[topic] = agreement;
  }
  request.setSessionHeaders(customer);
}

export const consentsFeature: Feature = {
  routes: [
    route(
      'GET api/consents',
      { query: v.object({ consent_topics: Topics, strategy: nonBlank }) },
      ({ query, language }) =>
        findConsents(query.consent_topics).map(({ id, textId, content }) => ({
          id,
          textId,
          textLocale: language,
          formattedContent: { 'text/plain': Buffer.from(content[language]).toString('base64') },
        })),
    ),
    route(
      'PUT api/consents',
      { body: v.object({ consent_declarations: Declarations, general_consent: v.boolean() }) },
      saveDecisions,
    ),
    route(
      'POST public-api/consents/find',
      {
        country: true,
        body: v.object({ consent_topics: Topics, strategy: nonBlank, opt_in_token: nonBlank }),
      },
      ({ body, language }) =>
        findConsents(body.consent_topics).map(({ id, textId }) => ({
          consentId: id,
          consentTextId: textId,
          consentTextLocale: language,
        })),
    ),
    route(
      'POST public-api/consents',
      {
        country: true,
        body: v.object({ consent_declarations: Declarations, opt_in_token: nonBlank }),
      },
      ({ body }) => {
        toDecisions(body.consent_declarations);
      },
    ),
  ],
};
