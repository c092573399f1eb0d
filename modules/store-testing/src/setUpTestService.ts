import { Locale, LocaleManager } from 'lumtor-store-core';
import { ToastProvider } from 'lumtor-store-design-system';
import { sendEventsFromNode } from './analytics';
import { startTestService, type TestService } from './startTestService';

/** A toast outlives its root: the next test would see it, and its timer keeps Jest from exiting. */
const hideToast = () => ToastProvider.getInstance().hide(false);

/**
 * Runs the local service for a whole suite, analytics included. Every test starts from the seed
 * data, in English, signed in as the given customer or else signed out. Call it outside of tests and
 * hooks; the returned object is filled in before the first test.
 */
export const setUpTestService = ({ signedInAs }: { signedInAs?: string } = {}): TestService => {
  const service = {} as TestService;

  beforeAll(async () => {
    sendEventsFromNode();
    Object.assign(service, await startTestService());
  });
  beforeEach(() => {
    hideToast();
    service.reset();
    service.receivedByHost.length = 0;
    LocaleManager.getInstance().setLocale(Locale.en_US);
    if (signedInAs) service.signInAs(signedInAs);
    else service.signOut();
  });
  afterAll(() => {
    hideToast();
    return service.close();
  });

  return service;
};
