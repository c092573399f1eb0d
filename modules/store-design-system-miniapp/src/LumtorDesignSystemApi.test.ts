import { LumtorDesignSystemApi } from './LumtorDesignSystemApi';
import { hearHost } from './testing/hearHost';

const missing = (field: string, message: string) =>
  `Missing the required parameter '${field}' when calling 'LumtorDesignSystemApi#${message}'`;

it('refuses only what is absent', async () => {
  const heard = hearHost();
  const events = LumtorDesignSystemApi.events();
  const none = undefined as never;
  expect(() => events.emitOpenLumtorPage(none, none)).toThrow(missing('viewId', 'openLumtorPage'));
  expect(() => events.emitOpenTarget('v', none)).toThrow(missing('target', 'openTarget'));
  events.emitShowToast('', 0);
  await Promise.resolve();
  expect(heard).toEqual([['showToast', { message: '', duration: 0 }]]);
});
