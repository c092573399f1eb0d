/*
 * Creates the overlay's event channel to the host once, so that callers of `events()` share one
 * emitter.
 */
import { createEvents, message } from 'lumtor-store-core';
import { bridge } from 'lumtor-store-platform';

const events = createEvents(
  bridge,
  { name: 'PersistedFullscreenOverlayApi', identifier: 'persistedfullscreenoverlayapi' },
  { openDeeplink: message<string>() },
);

export const PersistedFullscreenOverlayApi = { events: () => events };
