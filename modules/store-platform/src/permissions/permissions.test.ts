/*
 * Runs `PermissionRepositoryImpl` on top of the real `systemPermissions`, with Expo's request
 * functions mocked beneath it, so the path from a system response to a `RejectReason` is tested as
 * a whole. Results that Expo's responses cannot produce are injected one level higher, by a spy on
 * `systemPermissions.request`. Each canned response is queued for a single call.
 */
import { Camera } from 'expo-camera';
import { requestMediaLibraryPermissionsAsync } from 'expo-image-picker';
import { Linking } from 'react-native';
import { lastValueFrom } from 'rxjs';
import { IOSPermissions, PermissionRepositoryImpl, RejectReason, SharedPermissions } from '.';
import { systemPermissions } from './systemPermissions';

const repository = new PermissionRepositoryImpl();
const requestCamera = Camera.requestCameraPermissionsAsync as jest.Mock;
const requestPhotos = requestMediaLibraryPermissionsAsync as jest.Mock;

// Clears the recorded calls but keeps the implementations, so call counts start at zero in each
// test.
beforeEach(() => jest.clearAllMocks());

test.each([
  [{ granted: false, canAskAgain: true }, RejectReason.Denied],
  [{ granted: false, canAskAgain: false }, RejectReason.Blocked],
  [{ granted: true, accessPrivileges: 'limited' }, RejectReason.Limited],
])('the response %j is refusal %i', async (response, reason) => {
  requestPhotos.mockResolvedValueOnce(response);
  await expect(lastValueFrom(repository.request(IOSPermissions.Photos))).rejects.toMatchObject({
    reason,
  });
});

test.each([
  ['unavailable', RejectReason.Unavailable],
  ['something new', RejectReason.Blocked],
])('the result "%s" is refusal %i', async (result, reason) => {
  // `toResult` returns neither of these, so they are injected here. A result without an entry in
  // `rejectReasons` falls back to `Blocked`.
  jest.spyOn(systemPermissions, 'request').mockResolvedValueOnce(result as never);
  await expect(lastValueFrom(repository.request(SharedPermissions.Camera))).rejects.toMatchObject({
    reason,
  });
});

test('a list fails with its first refusal', async () => {
  requestCamera.mockResolvedValueOnce({ granted: false, canAskAgain: true });
  requestPhotos.mockResolvedValueOnce({ granted: false, canAskAgain: false });
  // Both prompts run although the first is refused. The results are `denied` and `blocked`, and
  // the first in list order decides.
  const request$ = repository.request([SharedPermissions.Camera, IOSPermissions.Photos]);
  await expect(lastValueFrom(request$)).rejects.toMatchObject({ reason: RejectReason.Denied });
});

test('an empty list is granted without a prompt, and an unknown permission throws', async () => {
  await lastValueFrom(repository.request([]));
  // The check throws before there is an observable, hence the wrapping function instead of
  // `rejects`.
  expect(() => repository.request('MICROPHONE' as never)).toThrow('Permission not handled');
  expect(requestCamera).not.toHaveBeenCalled();
  expect(requestPhotos).not.toHaveBeenCalled();
});

test('prompts once however often it is subscribed, and opens the settings without a subscriber', async () => {
  const request$ = repository.request(SharedPermissions.Camera);
  // Both subscriptions read the one promise that `request` has already started.
  await Promise.all([lastValueFrom(request$), lastValueFrom(request$)]);
  expect(requestCamera).toHaveBeenCalledTimes(1);

  const openSettings = jest.spyOn(Linking, 'openSettings').mockResolvedValue();
  repository.openSettings();
  expect(openSettings).toHaveBeenCalled();
});
