import type { SupportContactDetails } from '../models';
import { type NetworkClient, read } from '../rest';

const { answerOf, recordOf, text } = read;

const path = 'cs-contact-info';

const contactDetails: read.Reader<SupportContactDetails> = recordOf({
  email: text,
  phone: text,
  whatsapp: text,
});
const contactInformation = recordOf({ contactDetails });

/** How to reach customer service. */
export class CSContactInformationRepositoryImpl {
  constructor(
    private readonly networkClient: NetworkClient,
    private readonly publicNetworkClient: NetworkClient,
  ) {}

  getCSContactInfo() {
    return this.networkClient.get(path).pipe(answerOf(contactInformation));
  }

  /** Before a sign-in. */
  getPublicCSContactInfo() {
    return this.publicNetworkClient.get(path).pipe(answerOf(contactInformation));
  }
}

export type CSContactInformationRepository = Pick<
  CSContactInformationRepositoryImpl,
  keyof CSContactInformationRepositoryImpl
>;
