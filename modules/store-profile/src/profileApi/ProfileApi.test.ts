import { watchMessages } from 'lumtor-store-platform';
import { scriptHost } from 'lumtor-store-testing';
import { NativeNavigationDestinationType, ProfileApi } from './ProfileApi';

const host = scriptHost('profileapi');
const events = ProfileApi.events();

test('events reach the host under their full names', async () => {
  const sent: unknown[] = [];
  watchMessages((_from, message) => sent.push(message));
  const destination = { id: NativeNavigationDestinationType.Page, data: { pageId: 'recipes' } };
  events.emitNavigate(destination);
  events.emitOnProfileDismiss();
  await host.emit('onResetStack');

  expect(sent.slice(0, 2)).toMatchObject([
    { name: 'rov.evovovodore.profileapi.ern.api.event.navigate', data: destination },
    { name: 'rov.evovovodore.profileapi.ern.api.event.onProfileDismiss' },
  ]);
  expect(host.received('onProfileDismiss')).toEqual([null]);
});

test('each mini-app hears a user update once, until it removes its listener', async () => {
  const profile = jest.fn();
  const waitlist = jest.fn();
  events.addOnUserUpdateNativeEventListener(profile);
  const id = ProfileApi.events().addOnUserUpdateNativeEventListener(waitlist);
  await host.emit('onUserUpdateNative');
  events.removeOnUserUpdateNativeEventListener(id);
  await host.emit('onUserUpdateNative');

  expect(profile).toHaveBeenCalledTimes(2);
  expect(waitlist).toHaveBeenCalledTimes(1);
});
