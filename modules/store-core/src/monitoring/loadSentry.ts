import type { ErrorEvent } from '@sentry/browser';

export interface SentryOptions {
  dsn: string;
  environment?: string;
  maxBreadcrumbs: number;
  beforeSend: (event: ErrorEvent) => ErrorEvent;
}

/** What the libraries for phones and for the browser have in common. */
export interface SentryLibrary {
  init(options: SentryOptions): unknown;
  setUser(user: { id: string } | null): void;
  captureException(error: Error): unknown;
}

type Library = typeof import('@sentry/react-native');

/** On phones `require` also loads it late, and at once. */
export const loadSentry = async (): Promise<SentryLibrary> =>
  require('@sentry/react-native') as Library;
