import { parseJson } from '../bridge';

/** Some messages carry JSON as a text. */
export const readPayload = (data: unknown) =>
  typeof data === 'string' && /^[{[]/.test(data) ? (parseJson(data) ?? data) : data;
