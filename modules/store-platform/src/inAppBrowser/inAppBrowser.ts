import {
  dismissBrowser,
  openAuthSessionAsync,
  openBrowserAsync,
  WebBrowserResultType,
} from 'expo-web-browser';
import { Platform } from 'react-native';
import type { InAppBrowser } from './InAppBrowser.types';

const options = { dismissButtonStyle: 'cancel', showInRecents: true } as const;

export const inAppBrowser: InAppBrowser = {
  async open(url) {
    if (Platform.OS === 'android') {
      // `openBrowserAsync` resolves at once there. This waits until the app is in front again.
      await openAuthSessionAsync(url, null, options);
      return 'cancel';
    }
    const { type } = await openBrowserAsync(url, options);
    if (type === WebBrowserResultType.LOCKED) throw new Error('Another browser is open');
    return type === WebBrowserResultType.CANCEL ? 'cancel' : 'dismiss';
  },

  close() {
    // Android cannot close a custom tab; iOS rejects if no browser is open.
    if (Platform.OS === 'ios') dismissBrowser()?.catch(() => undefined);
  },
};
