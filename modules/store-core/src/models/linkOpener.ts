import { Linking } from 'react-native';

/** Letters, digits and signs that an address can hold, and what is encoded already. */
const encodable = /%(?![0-9A-Fa-f]{2})|[^\w\-.~:/?#[\]@!$&'()*+,;=%]/gu;

const encodeSign = (sign: string): string =>
  // Half of a surrogate pair has no encoding.
  encodeURIComponent(/[\uD800-\uDFFF]/u.test(sign) ? '\uFFFD' : sign);

const encoded = (url: string): string => url.replace(encodable, encodeSign);

/** The platform's link opener for addresses that carry plain text, such as a mail's body. */
export const linkOpener = {
  /** A question that fails counts as "no". */
  canOpen: async (url: string): Promise<boolean> => {
    try {
      return await Linking.canOpenURL(encoded(url));
    } catch {
      return false;
    }
  },
  open: async (url: string): Promise<void> => {
    await Linking.openURL(encoded(url));
  },
};
