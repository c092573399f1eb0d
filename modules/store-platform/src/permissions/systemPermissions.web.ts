import { type PermissionResult, SharedPermissions, type SystemPermissions } from './permissions';

/** Undefined in browsers that cannot query the camera permission. */
const queryCamera = () =>
  navigator.permissions?.query({ name: 'camera' }).then(
    ({ state }) => state,
    () => undefined,
  );

/** A browser prompts only when a stream is opened, so open one and stop it again. */
const requestCamera = async (): Promise<PermissionResult> => {
  if (!navigator.mediaDevices) return 'unavailable';
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ video: true });
    for (const track of stream.getTracks()) track.stop();
    return 'granted';
  } catch (error) {
    if (!(error instanceof DOMException && error.name === 'NotAllowedError')) return 'unavailable';
    return (await queryCamera()) === 'denied' ? 'blocked' : 'denied';
  }
};

/** Choosing a file needs no permission. */
export const systemPermissions: SystemPermissions = {
  isGranted: async (permission) =>
    permission !== SharedPermissions.Camera || (await queryCamera()) === 'granted',
  request: async (permission) =>
    permission === SharedPermissions.Camera ? requestCamera() : 'granted',
  // A page cannot open the browser's site settings.
  openSettings: async () => {},
};
