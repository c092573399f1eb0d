import type { ErrorSource } from '@datadog/mobile-react-native';
import { scrubSecrets, scrubStack } from './scrub';

interface DatadogSettings {
  applicationId: string;
  clientToken: string;
  env: string;
  /** Such as "EU1". */
  site?: string;
}

interface DatadogLibrary {
  init(settings: DatadogSettings): unknown;
  setUser(id?: string): unknown;
  addError(error: Error): unknown;
  addAction(name: string, context: object): unknown;
}

interface DatadogError {
  source: ErrorSource;
  message: string;
  stacktrace: string;
  context: object;
}

type Library = typeof import('@datadog/mobile-react-native');

export const loadDatadog = async (): Promise<DatadogLibrary> => {
  const {
    CoreConfiguration,
    DdRum,
    DdSdkReactNative,
    ErrorSource,
    RumActionType,
    TrackingConsent,
  } = require('@datadog/mobile-react-native') as Library;

  /** Datadog copies all fields of an error into `context`, including axios headers and bodies. */
  const scrubError = <Event extends DatadogError>(event: Event): Event | null =>
    event.source === ErrorSource.CONSOLE
      ? null
      : {
          ...event,
          message: scrubSecrets(event.message),
          stacktrace: scrubStack(event.stacktrace, event.message),
          context: {},
        };

  return {
    init: ({ applicationId, clientToken, env, site }) =>
      DdSdkReactNative.initialize(
        new CoreConfiguration(clientToken, env, TrackingConsent.GRANTED, {
          ...(site && { site }),
          rumConfiguration: {
            applicationId,
            trackErrors: true,
            trackInteractions: true,
            trackResources: false,
            longTaskThresholdMs: 100,
            // Accessibility labels may contain names and addresses.
            useAccessibilityLabel: false,
            actionNameAttribute: 'testID',
            // This row's testID contains its postcode. Datadog ignores a new name from the mapper.
            actionEventMapper: (event) =>
              event.name.includes('AddressSuggestionItem') ? null : event,
            errorEventMapper: scrubError,
          },
        }),
      ),
    setUser: (id) => (id ? DdSdkReactNative.setUserInfo({ id }) : DdSdkReactNative.clearUserInfo()),
    addError: ({ message, stack = '' }) => DdRum.addError(message, ErrorSource.CUSTOM, stack),
    addAction: (name, context) => DdRum.addAction(RumActionType.CUSTOM, name, context),
  };
};
