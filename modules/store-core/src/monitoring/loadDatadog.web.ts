import type { RumInitConfiguration } from '@datadog/browser-rum';
import type { loadDatadog as nativeLoadDatadog } from './loadDatadog';
import { scrubSecrets, scrubStack, stripQueries } from './scrub';

/** The browser SDK identifies sites by domain, the mobile SDK by code. */
const sites: Record<string, string> = {
  US1: 'datadoghq.com',
  US3: 'us3.datadoghq.com',
  US5: 'us5.datadoghq.com',
  EU1: 'datadoghq.eu',
  AP1: 'ap1.datadoghq.com',
  AP2: 'ap2.datadoghq.com',
};

const scrubEvent: NonNullable<RumInitConfiguration['beforeSend']> = (event) => {
  event.view.url = stripQueries(event.view.url);
  if (event.view.referrer) event.view.referrer = stripQueries(event.view.referrer);
  // This row's test id contains its postcode.
  if (event.type === 'action') return !event.action.target?.name.includes('AddressSuggestionItem');
  if (event.type !== 'error') return true;

  const { error } = event;
  const { message } = error;
  event.context = {};
  error.message = scrubSecrets(message);
  if (error.stack) error.stack = scrubStack(error.stack, message);
  // Datadog's `beforeSend` cannot modify `causes`, so such errors are left to Sentry.
  return error.source !== 'console' && !error.causes?.length;
};

export const loadDatadog: typeof nativeLoadDatadog = async () => {
  const { datadogRum } = await import('@datadog/browser-rum');
  return {
    init: ({ site, ...settings }) =>
      datadogRum.init({
        ...settings,
        site: site && (sites[site] ?? site),
        trackUserInteractions: true,
        trackResources: false,
        sessionReplaySampleRate: 0,
        // Name actions by test id, never by their visible text.
        defaultPrivacyLevel: 'mask',
        enablePrivacyForActionName: true,
        actionNameAttribute: 'data-testid',
        beforeSend: scrubEvent,
      }),
    setUser: (id) => (id ? datadogRum.setUser({ id }) : datadogRum.clearUser()),
    addError: (error) => datadogRum.addError(error),
    addAction: (name, context) => datadogRum.addAction(name, context),
  };
};
