import * as v from 'valibot';
import type { NetworkClient } from '../rest';
import { parseResponse } from '../schema';

const path = 'cs-contact-info';

/** A channel that the server leaves out is empty, and is not offered. */
const channel = v.fallback(v.string(), '');
const ContactInformationSchema = v.looseObject({
  contactDetails: v.looseObject({ email: channel, phone: channel, whatsapp: channel }),
});

/** Fetches the contact details of customer service. */
export class CSContactInformationRepositoryImpl {
  constructor(
    private readonly networkClient: NetworkClient,
    private readonly publicNetworkClient: NetworkClient,
  ) {}

  getCSContactInfo() {
    return this.networkClient
      .get(path)
      .pipe(parseResponse(ContactInformationSchema, `GET ${path}`));
  }

  /** For signed-out customers. */
  getPublicCSContactInfo() {
    return this.publicNetworkClient
      .get(path)
      .pipe(parseResponse(ContactInformationSchema, `GET ${path}`));
  }
}

export type CSContactInformationRepository = Pick<
  CSContactInformationRepositoryImpl,
  keyof CSContactInformationRepositoryImpl
>;
