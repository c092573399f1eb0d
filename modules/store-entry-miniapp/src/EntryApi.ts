/*
 * Declares the entry flow's events on the platform bridge, and wraps the one that reports a
 * finished activation in a small class.
 */
import { type CustomerType, createEvents, message } from 'lumtor-store-core';
import { bridge } from 'lumtor-store-platform';

const events = createEvents(
  bridge,
  { name: 'EntryApi', identifier: 'entryapi' },
  {
    onActivationDone: message<CustomerType>(),
    onBusinessRegistrationFinished: message<undefined>(),
    onEntryResetRequest: message<undefined>(),
    onUserLogin: message<undefined>(),
    onUserLogoutRequest: message<undefined>(),
    onUserRegister: message<CustomerType>(),
  },
);

export type EntryEvents = typeof events;

export const EntryApi = { events: (): EntryEvents => events };

/**
 * Each instance reads the same module-level `events`, so creating several of them opens no further
 * channel.
 */
export class EntryEventsProxyImpl {
  private readonly events = EntryApi.events();

  onActivationDone(customerType: CustomerType): void {
    this.events.emitOnActivationDone(customerType);
  }
}
