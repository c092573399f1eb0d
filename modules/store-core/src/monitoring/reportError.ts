import { Platform } from 'react-native';
import { ErrorMonitoring } from './ErrorMonitoring';
import { scrubSecrets, scrubStack } from './scrub';

/** Copies only name, message and stack: an axios error also holds the token and the request body. */
const toScrubbedError = (error: unknown, context?: string): Error => {
  const { name, message, stack }: Partial<Record<keyof Error, unknown>> =
    typeof error === 'object' && error !== null ? error : { message: String(error) };
  const original = typeof message === 'string' ? message : 'Unknown error';
  const scrubbed = new Error(scrubSecrets(context ? `${context}: ${original}` : original));
  if (typeof name === 'string') scrubbed.name = name;
  if (typeof stack === 'string') scrubbed.stack = scrubStack(stack, original);
  return scrubbed;
};

/**
 * Sends a handled error to Sentry and Datadog, scrubbed of secrets, and logs it in development.
 * `context` says what was being done and prefixes the message.
 */
export const reportError = (error: unknown, context?: string): void => {
  const scrubbed = toScrubbedError(error, context);
  // In the browser, `console.error` opens a toast of Expo's error overlay on top of the app.
  if (__DEV__) console[Platform.OS === 'web' ? 'warn' : 'error'](scrubbed);
  for (const tool of ErrorMonitoring.errorMonitoringTools) tool.reportError(scrubbed);
};
