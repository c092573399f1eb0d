import type { RumInitConfiguration } from '@datadog/browser-rum';
import type { loadDatadog as OnPhones } from './loadDatadog';
import { stackWithoutSecrets, withoutQueries, withoutSecrets } from './scrub';

/** The browser's library names the sites by their addresses. */
const sites: Record<string, string> = {
  US1: 'datadoghq.com',
  US3: 'us3.datadoghq.com',
  US5: 'us5.datadoghq.com',
  EU1: 'datadoghq.eu',
  AP1: 'ap1.datadoghq.com',
  AP2: 'ap2.datadoghq.com',
};

const cleanEvent: NonNullable<RumInitConfiguration['beforeSend']> = (event) => {
  event.view.url = withoutQueries(event.view.url);
  if (event.view.referrer) event.view.referrer = withoutQueries(event.view.referrer);
  if (event.type !== 'error') return true;

  const { error } = event;
  const { message } = error;
  event.context = {};
  error.message = withoutSecrets(message);
  if (error.stack) error.stack = stackWithoutSecrets(error.stack, message);
  // The causes of an error can't be cleaned here; the other tool reports it with them.
  return error.source !== 'console' && !error.causes?.length;
};

export const loadDatadog: typeof OnPhones = async () => {
  const { datadogRum } = await import('@datadog/browser-rum');
  return {
    init: ({ site, ...settings }) =>
      datadogRum.init({
        ...settings,
        site: site && (sites[site] ?? site),
        trackUserInteractions: true,
        trackResources: false,
        sessionReplaySampleRate: 0,
        // Presses are named after test ids, never after texts.
        defaultPrivacyLevel: 'mask',
        enablePrivacyForActionName: true,
        actionNameAttribute: 'data-testid',
        beforeSend: cleanEvent,
      }),
    setUser: (id) => (id ? datadogRum.setUser({ id }) : datadogRum.clearUser()),
    addError: (error) => datadogRum.addError(error),
    addAction: (name, context) => datadogRum.addAction(name, context),
  };
};
