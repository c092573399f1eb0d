import { TranslationProviderImpl } from '../texts';
import { hasLumtorErrorDetails } from './LumtorNetworkError';

/** Which error view a screen shows. */
export const ErrorStateKind = {
  /** The request got no response. */
  Network: 'NETWORK',
  Default: 'DEFAULT',
} as const;
export type ErrorStateKind = (typeof ErrorStateKind)[keyof typeof ErrorStateKind];

/** Fallback messages for errors without a localized message. */
export const LumtorError = {
  generic: {
    getMessage: (): string =>
      TranslationProviderImpl.getInstance().translate('Generic.Error.ErrorToast.Title.COPY'),
  },
};

/** The server's user-facing message, or undefined so that the caller can use its own. */
export const localizedMessageOfError = (error: unknown): string | undefined => {
  const message = hasLumtorErrorDetails(error) ? error.details?.localized_message : undefined;
  return typeof message === 'string' && message !== '' ? message : undefined;
};
