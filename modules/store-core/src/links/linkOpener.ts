import { openUrl } from 'lumtor-store-platform';
import { Linking } from 'react-native';
import { reportError } from '../monitoring';

/** Characters that are not allowed in a URL, and any "%" that does not start an escape. */
const needsEncoding = /%(?![0-9A-Fa-f]{2})|[^\w\-.~:/?#[\]@!$&'()*+,;=%]/gu;

const encodeCharacter = (character: string): string =>
  // encodeURIComponent throws on a lone surrogate.
  encodeURIComponent(/[\uD800-\uDFFF]/u.test(character) ? '\uFFFD' : character);

/** Unlike `encodeURI`, does not encode existing escapes a second time. */
const encodeUrl = (url: string): string => url.replace(needsEncoding, encodeCharacter);

/** False for schemes that run code, read local files or start arbitrary Android components. */
export const isSafeLink = (url: string): boolean =>
  // Browsers ignore whitespace and control characters before and inside the scheme.
  !/^(javascript|data|file|intent):/i.test(url.replace(/[^!-~]/g, ''));

/** `Linking` for URLs that come from the server or hold unencoded text, such as an email body. */
export const linkOpener = {
  /** Never rejects. */
  canOpen: async (url: string): Promise<boolean> => {
    try {
      return isSafeLink(url) && (await Linking.canOpenURL(encodeUrl(url)));
    } catch {
      return false;
    }
  },
  open: async (url: string): Promise<void> => {
    if (!isSafeLink(url)) throw new Error('Refused to open a link with an unsafe scheme');
    await openUrl(encodeUrl(url));
  },
};

/** For press handlers: opens the link, and reports a failure instead of rejecting. */
export const openLink = (url: string): void => {
  linkOpener.open(url).catch((error: unknown) => reportError(error, 'Failed to open a link'));
};
