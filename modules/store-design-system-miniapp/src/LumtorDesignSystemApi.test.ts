/*
 * Checks that an undefined required field makes the emit throw at once, while an empty string and
 * zero still reach the host.
 */
import { LumtorDesignSystemApi } from './LumtorDesignSystemApi';
import { recordHostEvents } from './testing/recordHostEvents';

const missing = (field: string, message: string) =>
  `Missing the required parameter '${field}' when calling 'LumtorDesignSystemApi#${message}'`;

it('throws for missing parameters, but not for empty values', async () => {
  const hostEvents = recordHostEvents();
  const events = LumtorDesignSystemApi.events();
  const none = undefined as never;
  // With both fields undefined, the error names the one that is declared first.
  expect(() => events.emitOpenLumtorPage(none, none)).toThrow(missing('viewId', 'openLumtorPage'));
  expect(() => events.emitOpenTarget('v', none)).toThrow(missing('target', 'openTarget'));
  events.emitShowToast('', 0);
  await Promise.resolve();
  expect(hostEvents).toEqual([['showToast', { message: '', duration: 0 }]]);
});
