import { Locale, LocaleManager } from 'lumtor-store-core';
import { ToastProvider } from 'lumtor-store-design-system';
import { sendEventsFromNode } from './analytics';
import { startTestService, type TestService } from './startTestService';

/** A toast outlives its root: the next test would see it, and its timer keeps Jest from exiting. */
const hideToast = () => ToastProvider.getInstance().hide(false);

/**
 * Responses and transitions end in real time here, also between two `findBy…` calls, where no `act`
 * can enclose them. This stops React from expecting one, as `waitFor` does while it waits.
 * `render`, `fireEvent` and `act` still flush their updates, and React's other warnings stay on.
 */
const allowUpdatesOutsideAct = () => Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });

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
    allowUpdatesOutsideAct();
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
