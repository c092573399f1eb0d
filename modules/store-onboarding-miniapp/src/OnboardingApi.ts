/*
 * Declares two events without payload on the platform bridge and wraps their emitters for
 * injection. Both exports share the one events object that is created when this module loads.
 */
import { createEvents, message } from 'lumtor-store-core';
import { bridge } from 'lumtor-store-platform';

const events = createEvents(
  bridge,
  { name: 'OnboardingApi', identifier: 'onboardingapi' },
  { onMyProfileNavigate: message<void>(), onUserLogoutRequest: message<void>() },
);

type OnboardingEvents = typeof events;

export const OnboardingApi = { events: (): OnboardingEvents => events };

/** The part of the API that epics use. */
export class OnboardingEventsProxyImpl {
  private readonly events = OnboardingApi.events();

  /**
   * An arrow property, so it keeps its `this` when passed on its own.
   */
  emitOnMyProfileNavigate = (): void => this.events.emitOnMyProfileNavigate();

  emitOnUserLogoutRequest = (): void => this.events.emitOnUserLogoutRequest();
}
