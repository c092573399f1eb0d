/*
 * Translates Expo's permission responses into a `PermissionResult`. Reading and requesting both go
 * through `toResult`, so they agree on what counts as granted, and a permission other than the
 * camera goes to the media library.
 */
import { Camera } from 'expo-camera';
import {
  getMediaLibraryPermissionsAsync,
  type MediaLibraryPermissionResponse,
  requestMediaLibraryPermissionsAsync,
} from 'expo-image-picker';
import { Linking } from 'react-native';
import { type PermissionResult, SharedPermissions, type SystemPermissions } from './permissions';

const toResult = (response: MediaLibraryPermissionResponse): PermissionResult => {
  // Must come before the check of `granted`, which can be true for partial access too: `{ granted:
  // true, accessPrivileges: 'limited' }` gives `limited`.
  if (response.accessPrivileges === 'limited') return 'limited';
  if (response.granted) return 'granted';
  return response.canAskAgain ? 'denied' : 'blocked';
};

/** Expo never reports "unavailable" on a phone: a missing camera fails when its view mounts. */
export const systemPermissions: SystemPermissions = {
  async isGranted(permission) {
    const response = await (permission === SharedPermissions.Camera
      ? Camera.getCameraPermissionsAsync()
      : getMediaLibraryPermissionsAsync());
    // Limited access therefore reads as false.
    return toResult(response) === 'granted';
  },
  async request(permission) {
    const response = await (permission === SharedPermissions.Camera
      ? Camera.requestCameraPermissionsAsync()
      : requestMediaLibraryPermissionsAsync());
    return toResult(response);
  },
  openSettings: () => Linking.openSettings(),
};
