import type { Platform } from './device';

/** The native half of expo-web-browser. On Android it puts another app in front of this one. */
export class InAppBrowser {
  url?: string;

  constructor(
    private readonly platform: Platform,
    private readonly emitDeviceEvent: (name: string, payload: object) => void,
  ) {}

  createModule(): object {
    return {
      openBrowserAsync: (url: string) => {
        this.url = url;
        // Stays pending on iOS, since only a tap on "Cancel" or `dismissBrowser` settles it.
        if (this.platform === 'ios') return new Promise(() => undefined);
        this.emitDeviceEvent('appStateDidChange', { app_state: 'background' });
        return Promise.resolve({ type: 'opened' });
      },
    };
  }

  /** A link to the app is opened, or the customer switches back to it. */
  returnToApp(): void {
    if (this.platform === 'android') {
      this.emitDeviceEvent('appStateDidChange', { app_state: 'active' });
    }
  }
}
