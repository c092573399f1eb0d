import type { ConsentRequest } from 'lumtor-store-core';
import * as v from 'valibot';

const FormattedContent = v.object({ 'text/plain': v.string() });

/** The server sends Base64 of UTF-8. Returns an empty string if the text is missing or malformed. */
export const decodeConsentText = ({ formattedContent }: ConsentRequest): string => {
  try {
    const bytes = atob(v.parse(FormattedContent, formattedContent)['text/plain']);
    return new TextDecoder().decode(Uint8Array.from(bytes, (byte) => byte.charCodeAt(0)));
  } catch {
    return '';
  }
};
