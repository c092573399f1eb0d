import type { ErrorEvent } from '@sentry/browser';

interface SentryOptions {
  dsn: string;
  environment?: string;
  maxBreadcrumbs: number;
  beforeSend: (event: ErrorEvent) => ErrorEvent;
}

/** The API shared by @sentry/react-native and @sentry/browser. */
interface SentryLibrary {
  init(options: SentryOptions): unknown;
  setUser(user: { id: string } | null): void;
  captureException(error: Error): unknown;
}

type Library = typeof import('@sentry/react-native');

/** An inline `require` defers loading; native bundles have no code splitting. */
export const loadSentry = async (): Promise<SentryLibrary> =>
  require('@sentry/react-native') as Library;
