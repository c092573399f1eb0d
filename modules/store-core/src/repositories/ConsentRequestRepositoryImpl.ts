import * as v from 'valibot';
import { countryHeader, type NetworkClient } from '../rest';
import { arrayOf, parseResponse } from '../schema';

const ConsentRequestPath = {
  ConsentTopic: 'consents',
  PublicConsent: 'consents/find',
  PublicUpdate: 'consents',
  Update: 'consents',
} as const;

const ConsentRequestParams = {
  ConsentDeclarations: 'consent_declarations',
  ConsentTopics: 'consent_topics',
  OptInToken: 'opt_in_token',
  Strategy: 'strategy',
} as const;

interface ConsentDeclaration {
  consentRequestLocale: string;
  consentRequestTextId: string;
  agreement: boolean;
}

const ConsentRequestSchema = v.looseObject({
  id: v.string(),
  textId: v.string(),
  textLocale: v.string(),
  /** The consent text to show. */
  formattedContent: v.optional(v.unknown()),
});
export type ConsentRequest = v.InferOutput<typeof ConsentRequestSchema>;

const PublicConsentRequestSchema = v.looseObject({
  consentId: v.string(),
  consentTextId: v.string(),
  consentTextLocale: v.string(),
});
export type PublicConsentRequest = v.InferOutput<typeof PublicConsentRequestSchema>;

/** Fetches consent requests and stores the customer's decisions. */
export class ConsentRequestRepositoryImpl {
  constructor(
    private readonly networkClient: NetworkClient,
    private readonly publicNetworkClient: NetworkClient,
  ) {}

  consent(topics: string | string[], strategy: string) {
    return this.networkClient
      .get(ConsentRequestPath.ConsentTopic, {
        [ConsentRequestParams.ConsentTopics]: topics,
        [ConsentRequestParams.Strategy]: strategy,
      })
      .pipe(parseResponse(arrayOf(ConsentRequestSchema), 'GET consents'));
  }

  /** For signed-out customers; the token comes from the opt-in link. */
  publicConsent(topics: string | string[], strategy: string, country: string, optInToken: string) {
    return this.publicNetworkClient
      .post(
        ConsentRequestPath.PublicConsent,
        {
          [ConsentRequestParams.ConsentTopics]: topics,
          [ConsentRequestParams.Strategy]: strategy,
          [ConsentRequestParams.OptInToken]: optInToken,
        },
        countryHeader(country),
      )
      .pipe(parseResponse(arrayOf(PublicConsentRequestSchema), 'POST consents/find'));
  }

  publicUpdate(declarations: ConsentDeclaration[], country: string, optInToken: string) {
    return this.publicNetworkClient.post(
      ConsentRequestPath.PublicUpdate,
      {
        [ConsentRequestParams.ConsentDeclarations]: declarations,
        [ConsentRequestParams.OptInToken]: optInToken,
      },
      countryHeader(country),
    );
  }

  update(consentDeclarations: ConsentDeclaration[], generalConsent: boolean) {
    return this.networkClient.put(ConsentRequestPath.Update, {
      consentDeclarations,
      generalConsent,
    });
  }
}

export type ConsentRequestRepository = Pick<
  ConsentRequestRepositoryImpl,
  keyof ConsentRequestRepositoryImpl
>;
