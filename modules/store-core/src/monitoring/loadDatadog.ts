import type { ErrorSource } from '@datadog/mobile-react-native';
import { stackWithoutSecrets, withoutSecrets } from './scrub';

export interface DatadogSettings {
  applicationId: string;
  clientToken: string;
  env: string;
  /** Such as "EU1". */
  site?: string;
}

export interface DatadogLibrary {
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

  /** The context of an error holds all its fields: for a failed request, headers and body. */
  const cleanError = <Event extends DatadogError>(event: Event): Event | null =>
    event.source === ErrorSource.CONSOLE
      ? null
      : {
          ...event,
          message: withoutSecrets(event.message),
          stacktrace: stackWithoutSecrets(event.stacktrace, event.message),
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
            // Labels may hold names and addresses.
            useAccessibilityLabel: false,
            actionNameAttribute: 'testID',
            errorEventMapper: cleanError,
          },
        }),
      ),
    setUser: (id) => (id ? DdSdkReactNative.setUserInfo({ id }) : DdSdkReactNative.clearUserInfo()),
    addError: ({ message, stack = '' }) => DdRum.addError(message, ErrorSource.CUSTOM, stack),
    addAction: (name, context) => DdRum.addAction(RumActionType.CUSTOM, name, context),
  };
};
