/*
 * Declares the navigation events and requests that go over the bridge; the typed methods are
 * generated from these definitions.
 */
import { bridge } from 'lumtor-store-platform';
import { createEvents } from './createEvents';
import { createRequests } from './createRequests';
import { message } from './message';

const api = { name: 'EnNavigationApi', identifier: 'navigationapi' };

const events = createEvents(bridge, api, {
  navEvent: message<unknown>(),
  onNavButtonClick: message<unknown>(),
});

/**
 * A timeout follows the payload, so for `back` it is still the second argument: `back(undefined,
 * 500)`.
 */
const requests = createRequests(bridge, api, {
  back: message<void>(),
  finish: message<unknown>(),
  navigate: message<{ path: string }>(),
  update: message<unknown>(),
});

export const EnNavigationApi = { events: () => events, requests: () => requests };
