import { bridge } from 'lumtor-store-platform';
import { setUpTestHost } from '../testing/setUpTestHost';

const { host, control } = setUpTestHost();
const email = 'mila@example.com';

/** Lets responses arrive: each one takes a few turns of the event loop. */
const settle = async () => {
  for (let turn = 0; turn < 20; turn++) await new Promise((resolve) => setImmediate(resolve));
};

beforeEach(() => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
  return host.service.control('POST', 'waitlist', { email });
});

it('keeps asking for the waitlist status until the service responds', async () => {
  control.misbehave({ method: 'GET', path: 'waitlist/status', outcome: 'error' });
  await host.signIn(email);
  await settle();
  expect(host.shown.get().tabsReplacement).toBeUndefined();

  jest.advanceTimersByTime(1000);
  await settle();
  expect(host.shown.get().tabsReplacement).toMatchObject({
    props: { state: 'WAITLIST_INTRODUCTION' },
  });
});

it('keeps asking for the user id, without which the waitlist would not show', async () => {
  const { token } = control.signIn(email);
  host.sessions.update(({ network, ...state }) => ({ ...state, network: { ...network, token } }));
  control.misbehave({ method: 'GET', path: 'user', outcome: 'error' });
  bridge.emit('rov.evovovodore.entryapi.ern.api.event.onUserLogin');
  await settle();
  expect(host.sessions.get().user?.userId).toBe('');

  jest.advanceTimersByTime(1000);
  await settle();
  expect(host.shown.get().tabsReplacement).toBeDefined();
});
