import type { ErrorEvent } from '@sentry/browser';
import { withoutQueries, withoutSecrets } from './withoutSecrets';

type ErrorValues = NonNullable<NonNullable<ErrorEvent['exception']>['values']>;
type Frames = NonNullable<NonNullable<ErrorValues[number]['stacktrace']>['frames']>;

const cleanFrames = (frames: Frames): Frames =>
  frames.map(({ vars, ...frame }) => ({
    ...frame,
    filename: frame.filename && withoutQueries(frame.filename),
    abs_path: frame.abs_path && withoutQueries(frame.abs_path),
  }));

const cleanErrors = (errors: ErrorValues): ErrorValues =>
  errors.map((error) => ({
    ...error,
    value: error.value && withoutSecrets(error.value),
    stacktrace: error.stacktrace?.frames && { frames: cleanFrames(error.stacktrace.frames) },
  }));

/**
 * Leaves what happened and where. The page's address, and the fields of a failed request's error,
 * can hold tokens and what a customer typed.
 */
export const cleanSentryEvent = (event: ErrorEvent): ErrorEvent => ({
  ...event,
  request: undefined,
  extra: undefined,
  breadcrumbs: undefined,
  logentry: undefined,
  user: event.user && { id: event.user.id },
  message: event.message && withoutSecrets(event.message),
  exception: event.exception?.values && { values: cleanErrors(event.exception.values) },
});
