/*
 * Reads and writes a customer's consents over two network clients. One pair of methods uses the
 * first client; the other pair uses the second and adds an opt-in token to the body and a country
 * header. Both read methods pass the response through a parser, whereas the updates return the
 * client's result as it comes.
 */
import { countryHeader, type NetworkClient, read } from '../rest';

const { answerOf, anything, listOf, recordOf, text } = read;

/**
 * Three entries share one path, so the HTTP method alone tells them apart: GET reads, POST updates
 * with a token, PUT updates without one.
 */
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

export interface ConsentDeclaration {
  consentRequestLocale: string;
  consentRequestTextId: string;
  agreement: boolean;
}

const consentRequest = recordOf({
  id: text,
  textId: text,
  textLocale: text,
  /** The text to agree to. */
  formattedContent: anything,
});
/**
 * Derived from the parser, so a field added there reaches the type as well.
 */
export type ConsentRequest = ReturnType<typeof consentRequest>;

const publicConsentRequest = recordOf({
  consentId: text,
  consentTextId: text,
  consentTextLocale: text,
});
export type PublicConsentRequest = ReturnType<typeof publicConsentRequest>;

/** Which consents the service asks for, and what the customer decides. */
export class ConsentRequestRepositoryImpl {
  /**
   * Both clients have the same type, so the compiler won't notice if they are swapped; the order
   * of the arguments matters.
   */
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
      .pipe(answerOf(listOf(consentRequest)));
  }

  /** Before a sign-in; the token comes from the link that the customer followed. */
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
      .pipe(answerOf(listOf(publicConsentRequest)));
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

/**
 * The keyof leaves out the private clients, so a plain object with the same methods fits this type
 * too.
 */
export type ConsentRequestRepository = Pick<
  ConsentRequestRepositoryImpl,
  keyof ConsentRequestRepositoryImpl
>;
