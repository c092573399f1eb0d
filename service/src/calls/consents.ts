/*
 * Serves consent texts by topic and takes in the answers to them. Questions go from the wanted
 * topics to the matching consents; declarations go the other way, from a text id back to its
 * topic. The call for a signed-in customer stores the decisions by topic, while the public one
 * checks the text ids.
 */
import { consents } from '../data/consents';
import { call, type Incoming } from '../http/call';
import { invalidData } from '../http/refusal';
import { either, flag, listOf, type Passed, record, text } from '../http/shape';

/** One topic, or several. */
const topics = either(text, listOf(text));

const declarations = listOf(
  record({ consent_request_locale: text, consent_request_text_id: text, agreement: flag }),
);

function asked(wanted: unknown) {
  // Makes one list of either form: "a" becomes ["a"], and a list stays as it is. Unknown topics
  // match nothing, and the result follows the order of the consents, not that of the request.
  const names = [wanted].flat();
  return consents.filter(({ topic }) => names.includes(topic));
}

function declared(made: Passed<typeof declarations>) {
  return made.map(({ consent_request_text_id, agreement }) => {
    const consent = consents.find(({ textId }) => textId === consent_request_text_id);
    if (!consent) throw invalidData(['consent_request_text_id']);
    return { topic: consent.topic, agreement };
  });
}

function decide(incoming: Incoming<{ consent_declarations: Passed<typeof declarations> }>) {
  const { customer, body } = incoming;
  // All declarations are resolved before the first one is stored, so an unknown text id leaves the
  // decisions untouched. When a topic occurs twice, the last agreement stands.
  for (const { topic, agreement } of declared(body.consent_declarations)) {
    customer.consentDecisions[topic] = agreement;
  }
  incoming.announceSession(customer);
}

export const consentCalls = [
  call(
    'GET api/consents',
    { query: record({ consent_topics: topics, strategy: text }) },
    ({ query, language }) =>
      asked(query.consent_topics).map(({ id, textId, content }) => ({
        id,
        textId,
        textLocale: language,
        formattedContent: content[language],
      })),
  ),
  call(
    'PUT api/consents',
    { body: record({ consent_declarations: declarations, general_consent: flag }) },
    decide,
  ),
  call(
    'POST public-api/consents/find',
    {
      country: true,
      body: record({ consent_topics: topics, strategy: text, opt_in_token: text }),
    },
    ({ body, language }) =>
      asked(body.consent_topics).map(({ id, textId }) => ({
        consentId: id,
        consentTextId: textId,
        consentTextLocale: language,
      })),
  ),
  call(
    'POST public-api/consents',
    { country: true, body: record({ consent_declarations: declarations, opt_in_token: text }) },
    ({ body }) => {
      // Called for its refusal of unknown text ids; the result is dropped.
      declared(body.consent_declarations);
    },
  ),
];
