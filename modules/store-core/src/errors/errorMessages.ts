import { TranslationProviderImpl } from '../texts';
import { hasLumtorErrorDetails } from './LumtorNetworkError';

/** Which error view a screen shows. */
export const ErrorStateKind = {
  /** No answer came from the server. */
  Network: 'NETWORK',
  Default: 'DEFAULT',
} as const;
export type ErrorStateKind = (typeof ErrorStateKind)[keyof typeof ErrorStateKind];

/** The app's own words for failures that bring none. */
export const LumtorError = {
  generic: {
    getMessage: (): string =>
      TranslationProviderImpl.getInstance().translate('Generic.Error.ErrorToast.Title.COPY'),
  },
};

/** The server's words for the customer, or nothing, so that callers take their own. */
export const localizedMessageOfError = (error: unknown): string | undefined => {
  const message = hasLumtorErrorDetails(error) ? error.details?.localized_message : undefined;
  return typeof message === 'string' && message !== '' ? message : undefined;
};
